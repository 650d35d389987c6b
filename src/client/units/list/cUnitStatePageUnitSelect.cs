namespace kvo.client.units;

/// <summary>
/// All units and support units of the player, each on a tab. The first tap on a unit selects it, the second one opens
/// its page.
/// <para><c>.Lock.cs</c> locks units.</para>
/// </summary>
public sealed partial class cUnitStatePageUnitSelect : WindowCreatePage
{
    enum TabType { None = 0, Unit = 1, Bom = 2 }

    /// <summary>A list, and what is shown of its selected unit.</summary>
    public sealed class Tab
    {
        public HomeSummonIconController List = null!;
        public StandingPicture Figure = null!;
        public SceneObject Status = null!;

        /// <summary>The number of the selected unit; 0 for none. It stays while the other tab is shown.</summary>
        public int SelectedId;
    }

    [Template] cToggleButtonGroup m_tab = null!;
    [Template] Tab m_units = null!;
    [Template] Tab m_supports = null!;
    [Template] SceneObject m_unitDetailRoot = null!;
    [Template] cUnitStatusView m_paramView = null!;
    [Template] BomStatusView m_bomStatusView = null!;

    readonly HomeSummonIconController.AddInfo m_addInfo = new();
    Tab m_shown = null!;
    UnitStateController.StateCmd m_stateCmd = null!;

    /// <summary>Whether the page of the unit that a command named still has to be opened.</summary>
    bool m_defaultOpenDetail;

    public void Setup(UnitStateController.StateCmd command)
    {
        UserData.Instance.ResetUnitEquipTransQuest();
        m_shown = m_units;
        m_stateCmd = command;
        m_defaultOpenDetail = command.OpenDetail;
        if (command.Data is { } wanted)
            m_units.SelectedId = UserData.Instance.GetPossUnitFromCardId(wanted.Id)?.InvId ?? 0;

        m_addInfo.IconSelectAction = OnIcon;
        m_addInfo.IconLongSelectAction = OnLongIcon;
        m_addInfo.DrawIconFunction = cell => (cell.GetIcon() as UnitIcon)?.ShowOwn(0, m_shown.List.SortedValue);
        m_addInfo.CountDrawFunction = UserData.Instance.GetUnitAllPossNum;
        m_units.List.Setup(eHomeScrollViewType.Normal, CreateUnitSearch());
        m_supports.List.Setup(eHomeScrollViewType.Normal, SearchContextFactory.CreatePlayerBomSearchContext());
        m_tab.Select((int)TabType.Unit);
        m_tab.SetPressEvent(SelectTab);
        AddOnEnableFunction(ActivePage);
    }

    public void OnDecideButton() => OpenDetail(m_shown.SelectedId);

    void SelectTab(int tab)
    {
        m_shown = (TabType)tab == TabType.Bom ? m_supports : m_units;
        ActivePage();
    }

    /// <summary>
    /// When a command leads to a unit, the player's earlier filter is ignored, as it could hide that unit.
    /// </summary>
    ISearchContext CreateUnitSearch()
    {
        var search = SearchContextFactory.CreatePlayerUnitSearchContext();
        if (m_units.SelectedId == 0) return search;

        search.LoadOptions();
        search.LoadOptionState();
        var wanted = cIconKeysDataUnit.OwnUnits.Where(unit => unit.Id == m_units.SelectedId).ToList();
        if (!search.SearchEngine.Search(wanted, search).Any())
        {
            search.FilterOption?.Reset();
            search.SaveOptionState();
        }
        return search;
    }

    /// <summary>
    /// Updates the list, because units may have grown on a page above this one. The selected unit may stand elsewhere
    /// then, so it is looked up.
    /// </summary>
    void ActivePage()
    {
        foreach (var tab in (Tab[])[m_units, m_supports])
        {
            tab.List.SetActive(tab == m_shown);
            tab.Figure.Object.IsActive = tab.Status.IsActive = tab == m_shown;
        }
        var list = m_shown.List;
        // The player may have sorted the list since a unit was selected, so the list is asked for its present place.
        var before = list.IconKeysDatas.OfType<cIconKeysDataUnit>().Where(static unit => unit.Selected)
            .Select(static unit => (unit.Id, unit.IconPriority)).FirstOrDefault();
        m_addInfo.IconData = m_shown == m_units ? cIconKeysDataUnit.OwnUnits : cIconKeysDataUnit.OwnSupportUnits;
        list.SetData(m_addInfo);

        var units = list.GetSelectableIcons<cIconKeysDataUnit>().ToList();
        var selected = units.Find(unit => unit.Id == m_shown.SelectedId) ?? units.FirstOrDefault();
        m_shown.SelectedId = selected?.Id ?? 0;
        m_unitDetailRoot.IsActive = selected != null;
        if (selected == null) m_shown.Figure.DestroyObject();
        else
        {
            Select(selected);
            // After a look at the help, for example, the list stays where the player has scrolled it to.
            if ((selected.Id, selected.IconPriority) != before) list.ScrollIntoView(selected);
        }
        if (!m_defaultOpenDetail || m_stateCmd.Data == null) return;

        m_defaultOpenDetail = false;
        OpenDetail(m_shown.SelectedId, page => page.OpenStateWindow(m_stateCmd.Key, m_stateCmd.EquipSlotId));
    }

    void Select(cIconKeysDataUnit unit)
    {
        m_shown.List.SelectIcon(unit);
        ShowStatus((PlayerData)unit.UnitData);
    }

    void ShowStatus(PlayerData unit)
    {
        m_shown.Figure.Show(unit.ResourceId);
        if (m_shown == m_units) m_paramView.Setup(unit);
        else m_bomStatusView.Setup(unit);
        ShowLock();
    }

    void OnIcon(cIconKeysData record)
    {
        if (record is not cIconKeysDataUnit unit) return;

        bool isAgain = unit.Selected;
        m_shown.SelectedId = unit.Id;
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

        m_shown.SelectedId = invId;
        m_shown.Figure.DestroyObject();
        var unit = m_shown.List.IconKeysDatas.OfType<cIconKeysDataUnit>().First(unit => unit.Id == invId);
        Func<cIconKeysDataUnit, int, cIconKeysData?>? neighbours =
            m_shown.List.HasNeighbour(unit) ? GetNeighbour : null;
        if (m_shown == m_units) HomeWindowPageUnitDetailRework.Open(invId, neighbours, opened);
        else HomeWindowPageBomDetail.Open(invId, neighbours);
    }

    /// <summary>
    /// The unit that lies this many places further. When the player comes back, the last one that was seen is selected.
    /// </summary>
    cIconKeysData? GetNeighbour(cIconKeysDataUnit unit, int shift)
    {
        var neighbour = m_shown.List.GetShiftRightIconKeysData(unit, shift);
        if (neighbour is cIconKeysDataUnit seen) m_shown.SelectedId = seen.Id;
        return neighbour;
    }
}
