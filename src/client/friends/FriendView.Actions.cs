using System.Collections;
using System.Text.RegularExpressions;

namespace kvo.client.friends;

/// <summary>Follows players, and searches for a player by code.</summary>
public sealed partial class FriendView
{
    const int LongestCode = 12;

    string m_searchPlayerCode = "";

    /// <summary>What the field shows while no code is written.</summary>
    string m_searchHint = "";

    /// <summary>The player whom the last search has found. The suggestions are shown while there is none.</summary>
    Friend? m_found;

    public event Action? OnFollowAction;
    public event Action? OnRemoveFollowAction;

    /// <summary>Raised with the reason.</summary>
    public event Action<string>? OnSearchFailed;
    public event Action<string>? OnFriendProfileAction;

    public void OnInputSearchId() =>
        WindowPageManager.Instance.OpenDialog<cPopupInputDeckName>("UI/DeckView/DeckView_InputDeckName.prefab",
            page => page.Setup(eMessage.INPUT_ID, m_searchPlayerCode, SetSearchCode, LongestCode));

    public void OnSearch() => StartRoutine(Search());

    /// <summary>
    /// Updates the card of a player after following or unfollowing. Search results stay on the screen, the other lists
    /// change.
    /// </summary>
    public void Refresh(string playerCode, Action? changed = null)
    {
        if (m_currentTab != eFriendViewTab.Search) SelectTab(m_currentTab, isForcedUpdate: true);
        else
            m_currentScroll.PoolingScroll.GetPoolContents().Cast<FriendListItem>()
                .FirstOrDefault(row => row.IsVisible && row.FriendCode == playerCode)?.Setup(playerCode);
        changed?.Invoke();
    }

    [GeneratedRegex(@"\A[A-Z0-9]{8}\z")]
    private static partial Regex PlayerCode();

    void SetSearchCode(string code)
    {
        m_searchPlayerCode = cTextUtl.ReadCode(code).ToUpperInvariant();
        m_searchPlayerCodeText.Text = m_searchPlayerCode == "" ? m_searchHint : m_searchPlayerCode;
    }

    void ForgetSearch()
    {
        m_found = null;
        SetSearchCode("");
    }

    void OnFollow(string playerCode)
    {
        if (Friends.FindFriend(playerCode) is { } friend)
            WindowMessagePopupManager.OpenFollowPopup(CanvasOrder.AboveMain, null, playerCode, friend.Rank,
                friend.Nickname, () => Refresh(playerCode, OnFollowAction), cancel: null);
    }

    void OnRemoveFollow(string playerCode)
    {
        if (Friends.FindFriend(playerCode) is { } friend)
            WindowMessagePopupManager.OpenRemoveFollowPopup(CanvasOrder.AboveMain, playerCode,
                friend.Nickname, () => Refresh(playerCode, OnRemoveFollowAction), cancel: null);
    }

    IEnumerator Search()
    {
        m_found = null;
        if (m_searchPlayerCode == "")
        {
            SelectTab(eFriendViewTab.Search, isForcedUpdate: true);
            OnInputSearchId();
        }
        else if (m_searchPlayerCode == UserData.Instance.MetaData?.Code) Fail(eMessage.FRIEND_TEXT_10);
        else if (!PlayerCode().IsMatch(m_searchPlayerCode)) Fail(eMessage.FOLLOW_TEXT_SEARCH_ERROR);
        else yield return UserData.Instance.ServerAccessSearchFriend(m_searchPlayerCode, ShowFound);
    }

    void ShowFound(Friend? friend)
    {
        if (friend == null)
        {
            Fail(eMessage.FOLLOW_TEXT_SEARCH_ERROR);
            return;
        }
        Friends.UpdateByFriends([friend]);
        m_found = friend;
        SelectTab(m_currentTab, isForcedUpdate: true);
    }

    void Fail(eMessage reason)
    {
        OnSearchFailed?.Invoke(cMessageExpand.GetText(reason));
        SelectTab(m_currentTab, isForcedUpdate: true);
    }
}
