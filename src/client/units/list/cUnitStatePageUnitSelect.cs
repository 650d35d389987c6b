namespace kvo.client.units;

/// <summary>
/// All units and support units of the player. The first tap on a unit selects it, the second one opens its page.
/// <para><c>.Lock.cs</c> locks units.</para>
/// </summary>
public sealed partial class cUnitStatePageUnitSelect : WindowCreatePage
{
    enum TabType { None = 0, Unit = 1, Bom = 2 }

    [Template] cToggleButtonGroup m_tab = null!;
    [Template] HomeSummonIconController m_unitScrollView = null!;
    [Template] HomeSummonIconController m_bomScrollView = null!;
    [Template] SceneObject m_unitDetailRoot = null!;
    [Template] SceneObject m_unitStatusRoot = null!;
    [Template] cUnitStatusView m_paramView = null!;
    [Template] SceneObject m_bomStatusRoot = null!;
    [Template] BomStatusView m_bomStatusView = null!;
    [Template] StandingPicture m_unitStandingPicture = null!;

    /// <summary>Support units are small, so their picture stands higher.</summary>
    [Template] StandingPicture m_bomStandingPicture = null!;

    readonly Dictionary<TabType, int> m_selectedInvId = new() { [TabType.Unit] = 0, [TabType.Bom] = 0 };
    readonly HomeSummonIconController.AddInfo m_addInfo = new();
    TabType m_selectedTab = TabType.Unit;
    UnitStateController.StateCmd m_stateCmd = null!;

    /// <summary>Whether the page of the unit that a command named still has to be opened.</summary>
    bool m_defaultOpenDetail;

    HomeSummonIconController CurrentList => m_selectedTab == TabType.Bom ? m_bomScrollView : m_unitScrollView;
    StandingPicture Figure => m_selectedTab == TabType.Bom ? m_bomStandingPicture : m_unitStandingPicture;

    int SelectedId
    {
        get => m_selectedInvId[m_selectedTab];
        set => m_selectedInvId[m_selectedTab] = value;
    }

    public void Setup(UnitStateController.StateCmd command)
    {
        UserData.Instance.ResetUnitEquipTransQuest();
        m_stateCmd = command;
        m_defaultOpenDetail = command.OpenDetail;
        if (command.Data is { } wanted) SelectedId = UserData.Instance.GetPossUnitFromCardId(wanted.Id)?.InvId ?? 0;

        m_addInfo.IconSelectAction = OnIcon;
        m_addInfo.IconLongSelectAction = OnLongIcon;
        m_addInfo.DrawIconFunction = Draw;
        m_addInfo.CountDrawFunction = UserData.Instance.GetUnitAllPossNum;
        m_unitScrollView.Setup(eHomeScrollViewType.Normal, CreateUnitSearch());
        m_bomScrollView.Setup(eHomeScrollViewType.Normal, SearchContextFactory.CreatePlayerBomSearchContext());
        m_tab.Select((int)m_selectedTab);
        m_tab.SetPressEvent(SelectTab);
        AddOnEnableFunction(ActivePage);
    }

    public void OnDecideButton() => OpenDetail(SelectedId);

    void SelectTab(int tab)
    {
        m_selectedTab = (TabType)tab;
        ActivePage();
    }

    /// <summary>
    /// When a command leads to a unit, the player's earlier filter is ignored, as it could hide that unit.
    /// </summary>
    ISearchContext CreateUnitSearch()
    {
        var search = SearchContextFactory.CreatePlayerUnitSearchContext();
        if (SelectedId == 0) return search;

        search.LoadOptions();
        search.LoadOptionState();
        var wanted = CreateIcons().Where(unit => unit.Id == SelectedId).ToList();
        if (!search.SearchEngine.Search(wanted, search).Any())
        {
            search.FilterOption?.Reset();
            search.SaveOptionState();
        }
        return search;
    }

    IEnumerable<cIconKeysDataUnit> CreateIcons()
    {
        var (user, factory) = (UserData.Instance, GameDataFactory.Instance);
        return m_selectedTab == TabType.Bom
            ? from bom in user.GetAllPossBomData()
              let view = factory.CreatePossBomFromInvId(bom.InvId)
              where view != null
              select new cIconKeysDataUnit(eIconType.UnitList, view, bom.InvId)
            : from id in user.GetAllUnitInvIds()
              let view = factory.CreatePossUnitFromInvId(id)
              where view != null
              select new cIconKeysDataUnit(eIconType.UnitList, view, id);
    }

    /// <summary>
    /// Updates the list, because units may have grown on a page above this one. The selected unit may stand elsewhere
    /// then, so it is looked up.
    /// </summary>
    void ActivePage()
    {
        m_unitScrollView.SetActive(m_selectedTab != TabType.Bom);
        m_bomScrollView.SetActive(m_selectedTab == TabType.Bom);
        m_unitStandingPicture.Object.IsActive = m_selectedTab != TabType.Bom;
        m_bomStandingPicture.Object.IsActive = m_selectedTab == TabType.Bom;
        // The player may have sorted the list since a unit was selected, so the list is asked for its present place.
        var before = CurrentList.IconKeysDatas.OfType<cIconKeysDataUnit>().Where(static unit => unit.Selected)
            .Select(static unit => (unit.Id, unit.IconPriority)).FirstOrDefault();
        m_addInfo.IconData = CreateIcons();
        CurrentList.SetData(m_addInfo);

        var units = CurrentList.GetSelectableIcons<cIconKeysDataUnit>().ToList();
        var selected = units.Find(unit => unit.Id == SelectedId) ?? units.FirstOrDefault();
        SelectedId = selected?.Id ?? 0;
        m_unitDetailRoot.IsActive = selected != null;
        if (selected == null) Figure.DestroyObject();
        else
        {
            Select(selected);
            // After a look at the help, for example, the list stays where the player has scrolled it to.
            if ((selected.Id, selected.IconPriority) != before) CurrentList.ScrollIntoView(selected);
        }
        if (!m_defaultOpenDetail || m_stateCmd.Data == null) return;

        m_defaultOpenDetail = false;
        OpenDetail(SelectedId, page => page.OpenStateWindow(m_stateCmd.Key, m_stateCmd.EquipSlotId));
    }

    void Select(cIconKeysDataUnit unit)
    {
        CurrentList.SelectIcon(unit);
        ShowStatus(unit.UnitData);
    }

    void ShowStatus(CharacterDataBase unit)
    {
        var figure = Figure;
        figure.DestroyObject(() =>
        {
            figure.Setup(unit.ResourceId, CharacterType.DrawIllust.Normal, CanvasOrder.PageFigure);
            figure.CreateCharacter();
        });
        m_unitStatusRoot.IsActive = m_selectedTab != TabType.Bom;
        m_bomStatusRoot.IsActive = m_selectedTab == TabType.Bom;
        if (m_selectedTab == TabType.Bom) m_bomStatusView.Setup(unit as PlayerData);
        else m_paramView.Setup(unit as PlayerData);
        ShowLock();
    }

    void OnIcon(cIconKeysData record)
    {
        if (record is not cIconKeysDataUnit unit) return;

        bool isAgain = unit.Selected;
        SelectedId = unit.Id;
        if (isAgain) OpenDetail(unit.Id);
        else Select(unit);
    }

    void OnLongIcon(cIconKeysData record)
    {
        if (record is cIconKeysDataUnit unit) OpenDetail(unit.Id);
    }

    void OpenDetail(int invId, Action<HomeWindowPageUnitDetailRework>? opened = null)
    {
        if (invId == 0) return;

        SelectedId = invId;
        Figure.DestroyObject();
        if (m_selectedTab == TabType.Bom) HomeWindowPageBomDetail.Open(invId, GetNeighbour);
        else HomeWindowPageUnitDetailRework.Open(invId, GetNeighbour, opened);
    }

    /// <summary>
    /// The unit that lies this many places further. When the player comes back, the last one that was seen is selected.
    /// </summary>
    cIconKeysData? GetNeighbour(cIconKeysDataUnit unit, int shift)
    {
        var neighbour = CurrentList.GetShiftRightIconKeysData(unit, shift);
        if (neighbour is cIconKeysDataUnit seen) SelectedId = seen.Id;
        return neighbour;
    }

    void Draw(cIconBase cell)
    {
        if (cell is not { Data: cIconKeysDataUnit unit } || cell.GetIcon() is not UnitIcon icon) return;

        icon.UpdateStateText(true, 0);
        icon.DrawNewObject(UserData.Instance.IsNewface(unit));
        icon.DrawLockObject(UserData.Instance.IsLocked(unit.Id));
        icon.ShowFooterStatus(CurrentList.SearchContext?.SortOption?.MainSortType.GetIconInfo()
            ?? eUnitIconFaceType.Level);
    }
}
