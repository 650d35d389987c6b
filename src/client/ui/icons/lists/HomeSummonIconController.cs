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
    /// <summary>What a list shows, and which callbacks it uses.</summary>
    public sealed class AddInfo
    {
        /// <summary>The records; without new ones the present ones stay.</summary>
        public IEnumerable<cIconKeysData>? IconData;

        /// <summary>
        /// True for records that come first, in the given order, however the list is sorted or filtered.
        /// </summary>
        public Func<cIconKeysData, bool>? PickupFunction;

        /// <summary>True for records that come last.</summary>
        public Func<cIconKeysData, bool>? DropoffFunction;

        /// <summary>Called with the icon before it shows a record.</summary>
        public Action<SummonIcon>? CreateIconFunction;

        /// <summary>Called with the cell whenever it shows a record. Marks and values are set here.</summary>
        public Action<cIconBase>? DrawIconFunction;

        /// <summary>Whether the first icon removes the present choice.</summary>
        public bool RemoveFlag;

        /// <summary>Whether the player can sort and filter the records. Otherwise they keep their order.</summary>
        public bool SortFilter = true;

        /// <summary>Returns the text with the number of records.</summary>
        public Func<string>? CountDrawFunction;
        public Action? RemoveAction;
        public Action<cIconKeysData>? IconSelectAction;
        public Action<cIconKeysData>? IconLongSelectAction;

        /// <summary>The kinds of icons that will be needed. By default the list loads those of its own kind.</summary>
        public IEnumerable<eIconType>? IconTypes;
    }

    const string IconPath = "UI/Icon/Icon_SlotObject.prefab";

    [Template] SceneObject? m_possessCount = null;

    /// <summary>Shown with the reason when the list is empty.</summary>
    [Template] TextLabel? m_emptyText = null;
    [Template] ScrollAlpha? m_scrollAlpha = null;
    [Template] cPoolingScroll m_scroll = null!;
    [Template] cSortFilterMenu? m_sortFilterObject = null;

    /// <summary>Lets the values of all icons change in turn at the same time.</summary>
    [Template] cTimelineIconPartsFadeController? m_partsFadeController = null;

    /// <summary>The size of an icon with the gap to the next one.</summary>
    [Template] Vector2 m_iconSize = cIconKeysData.DEFAULT_ICON_SIZE;

    /// <summary>If this isn't empty, only records of these kinds are shown.</summary>
    [Template] eIconType[] m_categories = [];

    readonly List<cIconBase> m_iconBases = [];
    eHomeScrollViewType m_baseViewType = eHomeScrollViewType.None;
    AddInfo m_nowPlacementData = new();
    bool m_iconCreated;

    public AddInfo GetData => m_nowPlacementData;
    public ISearchContext? SearchContext => m_sortFilterObject?.SearchContext;

    /// <summary>The value by which units are sorted, or else their level. Their icons show it.</summary>
    public eUnitIconFaceType SortedValue =>
        SearchContext?.SortOption?.MainSortType.GetIconInfo() ?? eUnitIconFaceType.Level;

    /// <summary>Creates a list for pages that have none in their template.</summary>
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

    /// <summary>Prepares the list. Call it once, before <see cref="SetData"/>.</summary>
    public void Setup(IEnumerable<cIconKeysData> iconKeysDataArray, eHomeScrollViewType viewType,
        ISearchContext? searchContext)
    {
        m_baseViewType = viewType;
        TakeRecords(iconKeysDataArray, withRemoveIcon: true);
        m_sortFilterObject?.Setup(searchContext, ActionFilter);
        m_scroll.ContentCreateFunc = CreateIcon;
        m_scroll.SetupContentFunc = (icon, record) => SetupIcon((cIconBase)icon, (cIconKeysData)record);
        m_scroll.OnCompleteUpdateNode += _ => FadeEdges();
        Arrange();
    }

    public void SetData(AddInfo? data)
    {
        if (data == null) return;

        m_nowPlacementData = data;
        m_possessCount?.IsActive = data.CountDrawFunction != null;
        if (data.CountDrawFunction is { } count) m_possessCount?.Find<TextLabel>("Text")?.Text = count();
        if (data.IconData != null) TakeRecords(data.IconData, data.RemoveFlag);
        if (data.DrawIconFunction != null) UpdateIcon(data.DrawIconFunction);
        Arrange();
    }

    /// <summary>Updates all visible icons.</summary>
    public void UpdateDrawIcon() => m_scroll.ForceUpdateNode();

    public void UpdateDrawSummonIcon(cIconKeysData iconKeysData)
    {
        if (m_iconKeysData.Contains(iconKeysData)) UpdateDrawIcon();
    }

    /// <summary>Calls back with every icon that was created so far, visible or not.</summary>
    public void UpdateIcon(Action<cIconBase>? callBack)
    {
        if (callBack != null) m_iconBases.ForEach(callBack);
    }

    public void ScrollTo(cIconKeysData icon) => m_scroll.ScrollTo(icon);
    public void ScrollIntoView(cIconKeysData icon) => m_scroll.ScrollIntoView(icon);

    public void SetActive(bool set)
    {
        Object.IsActive = set;
        cObjUtl.SetActiveExpand(m_sortFilterObject, set && m_nowPlacementData.SortFilter);
        m_possessCount?.IsActive = set && m_nowPlacementData.CountDrawFunction != null;
    }

    protected virtual cIconBase GetIconBase(SceneObject obj) => obj.Get<cIconBase>()!;
    protected virtual SceneObject InstantiateIcon() => CopyFromCache(IconPath);

    /// <summary>Cells are created while the list scrolls, so their template has to be loaded before.</summary>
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
