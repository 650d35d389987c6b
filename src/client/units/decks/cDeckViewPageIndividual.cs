namespace kvo.client.units;

/// <summary>Chooses the unit for one place of a deck.</summary>
public sealed class cDeckViewPageIndividual : cDeckViewPageBase
{
    /// <summary>The tutorial points a new player to a unit and to the button that confirms the choice.</summary>
    static bool IsTutorial => TutorialManager.Instance.CurrentTutorialStep == eTutorialStep.Trans_Deck;

    int PresentUnit => Deck.GetSlot(StateData.selectSlotIndex);

    bool IsSortedByDecks =>
        m_scrollView.SearchContext?.SortOption.First(enabled: true, sortType: eSortType.DeckState) != null;

    public override void OnDecideButton()
    {
        var deck = Deck.Clone();
        if (StateData.selectUnitIndex != PresentUnit)
            deck.SetSlot(StateData.selectSlotIndex, StateData.selectUnitIndex);
        Save(deck);
    }

    protected override ISearchContext CreateSearchContext() => SearchContextFactory.CreateDeckUnitSearchContext();

    protected override HomeSummonIconController.AddInfo CreateInfo()
    {
        if (IsTutorial) AddFinishOpenFunction(PointOnUnit);
        return new HomeSummonIconController.AddInfo
        {
            RemoveFlag = UserData.Instance.IsPossessUnit(PresentUnit),
            DrawIconFunction = cell => (cell.GetIcon() as UnitIcon)?.ShowOwn(Deck.DeckNum, m_scrollView.SortedValue),
            PickupFunction = IsPresent,
            DropoffFunction = record => !IsSortedByDecks && !record.Selectable,
            IconLongSelectAction = IsTutorial ? static _ => { } : null,
        };
    }

    protected override IEnumerable<cIconKeysData> UpdateIconData()
    {
        var units = cIconKeysDataUnit.OwnUnits.ToList();
        foreach (var unit in units) unit.Selectable = !IsTaken(unit.Id, unit.UnitData.Id);
        return units;
    }

    protected override bool IsPresent(cIconKeysData record) =>
        record is cIconKeysDataUnit unit && unit.Id == PresentUnit;

    protected override cIconKeysDataUnit? FindFirst(IReadOnlyList<cIconKeysDataUnit> free) =>
        IsTutorial ? null : free.FirstOrDefault(unit => !Deck.GetSlots().Contains(unit.Id));

    protected override void Picked(cIconKeysDataUnit? unit)
    {
        StateData.selectUnitIndex = unit?.Id ?? 0;
        if (IsTutorial && unit != null)
            TutorialManager.Instance.SetupTutorial(m_decisionButton, eMessage.TUTORIAL_DECK_ENTER);
    }

    void PointOnUnit() => m_scrollView.UpdateIcon(static icon =>
    {
        if (icon.Data is not cIconKeysDataUnit unit
            || unit.UnitData.Id != TutorialManager.Instance.TUTORIAL_DECK_TARGET_UNIT_ID)
            return;

        // The badge sticks out of the icon, so the cover would cut it off.
        icon.Object.GetBelow<cIconFaceUnit>()?.SetNew(false);
        TutorialManager.Instance.SetupTutorial(icon.Object.GetBelow<Button>(), eMessage.TUTORIAL_DECK_CHARACTER);
    });

    /// <summary>Whether the unit is in another place of this deck, or comes along as a friend's unit.</summary>
    bool IsTaken(int id, int cardId) =>
        id != PresentUnit && Deck.GetSlots().Contains(id)
        || UserData.Instance.FriendState.SelectedRentalUnit?.CharaId == cardId;
}
