namespace kvo.client.units;

/// <summary>Who stands in one place of a deck. The first tap on somebody shows him, the second one takes him.</summary>
public sealed class cDeckViewPageIndividual : cDeckViewPageBase
{
    /// <summary>Tells who is picked.</summary>
    [Template] SceneObject m_dialog = null!;
    [Template] cUnitStatusView m_paramView = null!;
    [Template] Button m_detailButton = null!;

    DeckData m_deckData = null!;

    /// <summary>The player wants the place empty.</summary>
    bool m_isSelectRemove;

    int PresentUnit => m_deckData.GetSlot(StateData.selectSlotIndex);

    public void OnDetailButton() => cToastTypeExpand.SayNotReady();

    public void OnDecideButton()
    {
        var deck = m_deckData.Clone();
        // Whoever stands there already is taken out by his own id.
        if (m_isSelectRemove || StateData.selectUnitIndex != PresentUnit)
            deck.SetSlot(StateData.selectSlotIndex, m_isSelectRemove ? PresentUnit : StateData.selectUnitIndex);
        Save(deck);
    }

    protected override ISearchContext CreateSearchContext() => SearchContextFactory.CreateDeckUnitSearchContext();

    protected override HomeSummonIconController.AddInfo DoSetup(cDeckViewStateData stateData)
    {
        m_deckData = StoredDeck;
        stateData.selectUnitIndex = PresentUnit;
        return new HomeSummonIconController.AddInfo
        {
            RemoveFlag = UserData.Instance.IsPossessUnit(PresentUnit),
            RemoveAction = OnRemoveIcon,
            IconSelectAction = record => OnIcon((cIconKeysDataUnit)record),
            IconLongSelectAction = static _ => cToastTypeExpand.SayNotReady(),
            DrawIconFunction = Draw,
            PickupFunction = record => record is cIconKeysDataUnit unit && unit.Id == PresentUnit,
            DropoffFunction = record => !IsSortedByDecks && !record.Selectable,
        };
    }

    protected override IEnumerable<cIconKeysData> UpdateIconData()
    {
        var units = CreateKeyData(
            UserData.Instance.GetAllUnitInvIds(), GameDataFactory.Instance.CreatePossUnitFromInvId).ToList();
        foreach (var unit in units) unit.Selectable = !IsTaken(unit.Id, unit.UnitData.Id);
        return units;
    }

    protected override void OnPageEnable()
    {
        base.OnPageEnable();
        var free = m_scrollView.GetSelectableIcons<cIconKeysDataUnit>().ToList();
        Select(free.Find(unit => unit.Id == StateData.selectUnitIndex)
            ?? free.Find(unit => !m_deckData.GetSlots().Contains(unit.Id)));
    }

    bool IsSortedByDecks =>
        m_scrollView.SearchContext?.SortOption.First(enabled: true, sortType: eSortType.DeckState) != null;

    /// <summary>Stands in another place of this deck, or comes along from a friend.</summary>
    bool IsTaken(int id, int cardId) =>
        id != PresentUnit && m_deckData.GetSlots().Contains(id)
        || UserData.Instance.FriendState.SelectedRentalUnit?.CharaId == cardId;

    void Draw(cIconBase cell)
    {
        if (cell is not { Data: cIconKeysDataUnit unit } || cell.GetIcon() is not UnitIcon icon) return;

        icon.UpdateStateText(true, m_deckData.DeckNum);
        icon.DrawNewObject(UserData.Instance.IsNewface(unit));
        icon.DrawLockObject(UserData.Instance.IsLocked(unit.Id));
        icon.ShowFooterStatus(FooterType);
    }

    void OnIcon(cIconKeysDataUnit unit)
    {
        if (UserData.Instance.HaveSeenFace(unit)) m_scrollView.UpdateDrawIcon();
        if (unit.Selected) OnDecideButton();
        else Select(unit);
    }

    void OnRemoveIcon()
    {
        if (m_isSelectRemove)
        {
            OnDecideButton();
            return;
        }
        m_isSelectRemove = true;
        m_scrollView.SelectRemoveIcon();
        ShowUnit(null);
    }

    void Select(cIconKeysDataUnit? unit)
    {
        m_isSelectRemove = false;
        StateData.selectUnitIndex = unit?.Id ?? 0;
        if (unit != null) m_scrollView.SelectIcon(unit);
        ShowUnit(unit?.UnitData as PlayerData);
    }

    void ShowUnit(PlayerData? unit)
    {
        m_detailButton.Interactable = unit != null;
        m_dialog.IsActive = unit != null;
        m_paramView.Setup(unit);
        ShowFigure(unit);
    }
}
