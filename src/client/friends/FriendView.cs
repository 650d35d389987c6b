namespace kvo.client.friends;

/// <summary>
/// Other players in four lists. It shows those whom the player's state holds; the page that uses this view loads them.
/// <para><c>.Actions.cs</c> holds following and searching.</para>
/// </summary>
public sealed partial class FriendView : Component
{
    /// <summary>One of the lists. Several tabs may share it.</summary>
    public sealed class CategoryScroll
    {
        public SceneObject ScrollRoot = null!;
        public cPoolingScroll PoolingScroll = null!;

        /// <summary>Copied for each row.</summary>
        public FriendListItem ContentPrefab = null!;
        public TextLabel NullText = null!;
    }

    [Template] cToggleButtonGroup m_toggleButtonGroup = null!;
    [Template] cToggleButton[] m_tabToggleButtons = [];

    /// <summary>On: sorted by rank. Off: sorted by the last login.</summary>
    [Template] cToggleButton m_toggleSortTypeButton = null!;

    /// <summary>On: the smallest value comes first.</summary>
    [Template] cToggleButton m_toggleSortButton = null!;
    [Template] CategoryScroll m_recycleScroll = null!;
    [Template] CategoryScroll m_followerRecycleScroll = null!;
    [Template] CategoryScroll m_searchRecycleScroll = null!;
    [Template] Vector2 m_nodeSize;
    [Template] TextLabel m_searchPlayerCodeText = null!;

    eFriendViewTab m_currentTab = eFriendViewTab.None;
    CategoryScroll m_currentScroll = null!;

    static FriendState Friends => UserData.Instance.FriendState;

    public void Setup()
    {
        m_currentTab = eFriendViewTab.MutualFollow;
        m_searchHint = m_searchPlayerCodeText.Text;
        m_toggleButtonGroup.SetPressEvent(tab => SelectTab((eFriendViewTab)tab, isForcedUpdate: false));
        for (int i = 0; i < m_tabToggleButtons.Length; i++) m_toggleButtonGroup.Add(m_tabToggleButtons[i], i);
        foreach (var toggle in (cToggleButton[])[m_toggleSortTypeButton, m_toggleSortButton])
            toggle.SetPressEvent((_, _) => SelectTab(m_currentTab, isForcedUpdate: true));
        foreach (var scroll in (CategoryScroll[])[m_recycleScroll, m_followerRecycleScroll, m_searchRecycleScroll])
            Prepare(scroll);
    }

    /// <param name="selectTab">None to keep the present tab.</param>
    public void SetupFriendList(eFriendViewTab selectTab) => SelectTab(selectTab, isForcedUpdate: true);

    void Prepare(CategoryScroll scroll) => scroll.PoolingScroll.CopyCells(scroll.ContentPrefab,
        static (FriendListItem row, FriendListNode node) => row.Setup(node.FriendPlayerCode), row =>
        {
            row.OnFollowAction = OnFollow;
            row.OnRemoveFollowAction = OnRemoveFollow;
            row.OnPlayerDetailAction = code => OnFriendProfileAction?.Invoke(code);
        });

    void SelectTab(eFriendViewTab selectTab, bool isForcedUpdate)
    {
        if (!isForcedUpdate && selectTab == m_currentTab) return;

        if (selectTab == eFriendViewTab.None) selectTab = m_currentTab;
        bool isOther = selectTab != m_currentTab;
        m_currentTab = selectTab;
        if (isOther) ForgetSearch();
        m_toggleButtonGroup.Select((int)selectTab);
        m_toggleSortTypeButton.Object.IsActive = m_toggleSortButton.Object.IsActive =
            selectTab != eFriendViewTab.Follower;
        ShowList(selectTab, Sort(selectTab switch
        {
            eFriendViewTab.Follow => Friends.FollowingFriends,
            eFriendViewTab.Follower => Friends.FollowerFriends,
            eFriendViewTab.Search => m_found is { } found ? [found] : Friends.RecommendedFriends,
            _ => Friends.MutualFollowerFriends,
        }), isOther);
    }

    IEnumerable<Friend> Sort(IEnumerable<Friend> friends)
    {
        bool isAscending = m_toggleSortButton.ButtonState;
        return m_toggleSortTypeButton.ButtonState
            ? isAscending ? friends.OrderBy(static friend => friend.Rank)
                : friends.OrderByDescending(static friend => friend.Rank)
            : isAscending ? friends.OrderBy(static friend => friend.LastLoginAt)
                : friends.OrderByDescending(static friend => friend.LastLoginAt);
    }

    void ShowList(eFriendViewTab tab, IEnumerable<Friend> friends, bool fromStart)
    {
        m_currentScroll = tab switch
        {
            eFriendViewTab.Search => m_searchRecycleScroll,
            eFriendViewTab.Follower => m_followerRecycleScroll,
            _ => m_recycleScroll,
        };
        foreach (var scroll in (CategoryScroll[])[m_recycleScroll, m_followerRecycleScroll, m_searchRecycleScroll])
            scroll.ScrollRoot.IsActive = scroll == m_currentScroll;

        FriendListNode[] nodes = [.. friends.Select(friend => new FriendListNode(friend.UserCode, m_nodeSize))];
        m_currentScroll.PoolingScroll.Setup(nodes);
        m_currentScroll.NullText.Object.IsActive = nodes.Length == 0;
        m_currentScroll.NullText.Text = cMessageExpand.GetText(tab switch
        {
            eFriendViewTab.Follower => eMessage.FOLLOWER_TEXT_1,
            eFriendViewTab.Search => eMessage.COMMON_NULL_DATA,
            _ => eMessage.FOLLOW_TEXT_4,
        });
        if (fromStart) m_currentScroll.PoolingScroll.Get<ScrollView>()!.VerticalPosition = 1f;
    }
}

/// <summary>A player in a list.</summary>
public sealed class FriendListNode(string playerCode, Vector2 size) : IRecycleScrollNode
{
    public string FriendPlayerCode => playerCode;

    public Vector2 GetNodeSize() => size;
    public int GetLineSize() => 1;
    public bool IsExclude() => false;
}
