namespace kvo.client.ui;

/// <summary>
/// The list of icons: units, support units, enemies, things. Any number of them; they can be sorted and filtered, one
/// is chosen, and taps come back as calls. A page puts the part "kit/icons" into its template and shows what it wants
/// in two steps:
/// <code>
/// m_list.Setup(eHomeScrollViewType.Normal, SearchContextFactory.CreatePlayerUnitSearchContext());
/// m_list.SetData(new HomeSummonIconController.AddInfo { IconData = records, IconSelectAction = m_list.SelectIcon });
/// </code>
/// <para><c>.Order.cs</c> holds who is shown and where, <c>.Selection.cs</c> the choice and its neighbours.</para>
/// </summary>
public partial class HomeSummonIconController : Component
{
    /// <summary>What a list shows, and whom it calls.</summary>
    public sealed class AddInfo
    {
        /// <summary>The records. Without them those of before stay.</summary>
        public IEnumerable<cIconKeysData>? IconData;

        /// <summary>Picks records that come first, in the given order, whatever is sorted or filtered.</summary>
        public Func<cIconKeysData, bool>? PickupFunction;

        /// <summary>Picks records that come last.</summary>
        public Func<cIconKeysData, bool>? DropoffFunction;

        /// <summary>Gets the icon before it shows a record.</summary>
        public Action<SummonIcon>? CreateIconFunction;

        /// <summary>Gets the cell whenever it shows a record: marks and values belong here.</summary>
        public Action<cIconBase>? DrawIconFunction;

        /// <summary>Whether the first icon takes away what is there.</summary>
        public bool RemoveFlag;
        public bool SortFilter = true;

        /// <summary>Gives the text that says how many there are.</summary>
        public Func<string>? CountDrawFunction;
        public Action? RemoveAction;
        public Action<cIconKeysData>? IconSelectAction;
        public Action<cIconKeysData>? IconLongSelectAction;

        /// <summary>The kinds of icons that will come. Without them those of the list's kind are prepared.</summary>
        public IEnumerable<eIconType>? IconTypes;
    }

    const string IconPath = "UI/Icon/Icon_SlotObject.prefab";

    [Template] SceneObject? m_possessCount = null;

    /// <summary>Says why nothing is there.</summary>
    [Template] TextLabel? m_emptyText = null;
    [Template] ScrollAlpha? m_scrollAlpha = null;
    [Template] cPoolingScroll m_scroll = null!;
    [Template] cSortFilterMenu? m_sortFilterObject = null;

    /// <summary>The controller that lets the values of all icons take turns together.</summary>
    [Template] cTimelineIconPartsFadeController? m_partsFadeController = null;

    /// <summary>The place that an icon takes, with the gap to the next one.</summary>
    [Template] Vector2 m_iconSize = cIconKeysData.DEFAULT_ICON_SIZE;

    /// <summary>The records that are left of what would be shown.</summary>
    [Template] eIconType[] m_categories = [];

    readonly List<cIconBase> m_iconBases = [];
    eHomeScrollViewType m_baseViewType = eHomeScrollViewType.None;
    AddInfo m_nowPlacementData = new();
    bool m_iconCreated;

    public AddInfo GetData => m_nowPlacementData;
    public ISearchContext? SearchContext => m_sortFilterObject?.SearchContext;

    /// <summary>Makes a list for whoever has none in his template.</summary>
    public static Routine? Create(IEnumerable<cIconKeysData> iconKeysDataArray,
        Action<HomeSummonIconController>? callback, eHomeScrollViewType viewType, ISearchContext? searchContext) =>
        GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(viewType.GetPrefabPath(), template =>
        {
            if (template?.Copy().Get<HomeSummonIconController>() is not { } list) return;

            list.Setup(iconKeysDataArray, viewType, searchContext);
            callback?.Invoke(list);
        });

    public void Setup(eHomeScrollViewType viewType, ISearchContext? searchContext) =>
        Setup([], viewType, searchContext);

    /// <summary>Prepares the list, once, before any <see cref="SetData"/>.</summary>
    public void Setup(IEnumerable<cIconKeysData> iconKeysDataArray, eHomeScrollViewType viewType,
        ISearchContext? searchContext)
    {
        m_baseViewType = viewType;
        TakeRecords(iconKeysDataArray, withRemoveIcon: true);
        m_sortFilterObject?.Setup(searchContext, ActionFilter);
        m_scroll.ContentCreateFunc = CreateIcon;
        m_scroll.SetupContentFunc = (icon, record) => SetupIcon((cIconBase)icon, (cIconKeysData)record);
        m_scroll.OnCompleteUpdateNode += _ => FadeEdges();
        Arrange(SearchContext);
    }

    public void SetData(AddInfo? data)
    {
        if (data == null) return;

        m_nowPlacementData = data;
        if (m_possessCount != null)
        {
            m_possessCount.IsActive = data.CountDrawFunction != null;
            if (data.CountDrawFunction != null && m_possessCount.Find<TextLabel>("Text") is { } text)
                text.Text = data.CountDrawFunction();
        }
        if (data.IconData != null) TakeRecords(data.IconData, data.RemoveFlag);
        if (data.DrawIconFunction != null) UpdateIcon(data.DrawIconFunction);
        Arrange(SearchContext);
    }

    /// <summary>Lets every icon that can be seen show its record anew.</summary>
    public void UpdateDrawIcon() => m_scroll.ForceUpdateNode();

    public void UpdateDrawSummonIcon(cIconKeysData iconKeysData)
    {
        if (m_iconKeysData.Contains(iconKeysData)) UpdateDrawIcon();
    }

    /// <summary>Calls with every icon that was made so far, seen or not.</summary>
    public void UpdateIcon(Action<cIconBase>? callBack)
    {
        if (callBack != null) m_iconBases.ForEach(callBack);
    }

    public void ScrollTo(cIconKeysData icon) => m_scroll.ScrollTo(icon);

    public void SetActive(bool set)
    {
        Object.IsActive = set;
        cObjUtl.SetActiveExpand(m_sortFilterObject, set && m_nowPlacementData.SortFilter);
        if (m_possessCount != null) m_possessCount.IsActive = set && m_nowPlacementData.CountDrawFunction != null;
    }

    protected virtual cIconBase GetIconBase(SceneObject obj) => obj.Get<cIconBase>()!;
    protected virtual SceneObject InstantiateIcon() => CopyFromCache(IconPath);

    /// <summary>Cells are made while the list scrolls, so their template has to be in stock.</summary>
    protected static SceneObject CopyFromCache(string path) =>
        GeneralResourceLoader.Instance.LoadAssetFromCache<SceneObject>(path)?.Copy()
        ?? throw new InvalidOperationException($"{path} isn't in stock for a list of icons.");

    cIconBase CreateIcon()
    {
        var icon = GetIconBase(InstantiateIcon());
        icon.OnIconSelectAction = OnTap;
        icon.OnIconLongSelectAction = OnLongPress;
        icon.Object.SetParent(m_scroll.GetContent());
        m_iconBases.Add(icon);
        m_iconCreated = true;
        return icon;
    }

    void SetupIcon(cIconBase icon, cIconKeysData record)
    {
        icon.Setup(record, m_partsFadeController, m_nowPlacementData.CreateIconFunction);
        m_nowPlacementData.DrawIconFunction?.Invoke(icon);
    }

    void FadeEdges()
    {
        if (m_iconCreated) m_scrollAlpha?.Setup();
        m_iconCreated = false;
    }

    void OnTap(cIconKeysData record)
    {
        if (record.IconType == eIconType.Remove) m_nowPlacementData.RemoveAction?.Invoke();
        else m_nowPlacementData.IconSelectAction?.Invoke(record);
    }

    void OnLongPress(cIconKeysData record)
    {
        if (record.IconType != eIconType.Remove) m_nowPlacementData.IconLongSelectAction?.Invoke(record);
    }
}
