namespace kvo.client.units;

/// <summary>
/// Chooses all units of a deck at once: a tap adds or removes a unit. Nothing changes before the player saves.
/// </summary>
public sealed class cDeckViewPageMulti : cDeckViewPageBase
{
    /// <summary>How many units are in the deck, and how many can be.</summary>
    [Template] TextLabel m_selectNum = null!;

    DeckData m_stock = null!;

    public override void OnDecideButton() => Save(m_stock);

    public void OnRemoveAllButton()
    {
        m_stock.SetSlots([]);
        Refresh();
    }

    protected override ISearchContext CreateSearchContext() => SearchContextFactory.CreateDeckUnitSearchContext();

    protected override HomeSummonIconController.AddInfo CreateInfo()
    {
        m_stock = StateData.formationDeckStock!;
        return new HomeSummonIconController.AddInfo
        {
            IconSelectAction = record => Switch(((cIconKeysDataUnit)record).Id),
            DrawIconFunction = Draw,
            PickupFunction = record => record is cIconKeysDataUnit unit && IsIn(unit.Id),
            DropoffFunction = static record => IsBorrowed((cIconKeysDataUnit)record),
        };
    }

    protected override IEnumerable<cIconKeysData> UpdateIconData() => cIconKeysDataUnit.OwnUnits;

    /// <summary>No unit is selected: all units of the deck have a mark instead.</summary>
    protected override cIconKeysDataUnit? FindFirst(IReadOnlyList<cIconKeysDataUnit> free) => null;

    protected override void Picked(cIconKeysDataUnit? unit)
    {
        unit?.Selected = false;
        Choice = null;
        Refresh();
    }

    static bool IsBorrowed(cIconKeysDataUnit unit) =>
        UserData.Instance.FriendState.SelectedRentalUnit?.CharaId == unit.UnitData.Id;

    bool IsIn(int id) => id > 0 && m_stock.GetSlots().Contains(id);

    void Switch(int id)
    {
        if (m_stock.SwitchSlot(id)) Refresh();
        else cToastTypeExpand.SayFailure(cMessageExpand.GetText(eMessage.MAXIMUM_FORMATION));
    }

    /// <summary>Updates the marks. When the deck is full, all other units turn grey.</summary>
    void Refresh()
    {
        bool isFull = m_stock.IsMaxFormation();
        foreach (var unit in m_scrollView.IconKeysDatas.OfType<cIconKeysDataUnit>())
            unit.Selectable = IsIn(unit.Id) || !isFull && !IsBorrowed(unit);
        m_scrollView.UpdateDrawIcon();

        int[] units = [.. m_stock.GetSlots().Where(static id => id > 0)];
        m_selectNum.Text = $"{units.Length}/{DeckData.MaxSlots}";
        ShowUnit(units.Length > 0
            ? GameDataFactory.Instance.CreatePossUnitFromInvId(units[^1])
            : m_scrollView.GetFirstSelectableIcon<cIconKeysDataUnit>()?.UnitData);
    }

    void Draw(cIconBase cell)
    {
        cell.Get<Button>()!.TakesDoubleAsOne = true;
        if (cell.GetIcon() is not UnitIcon icon) return;

        icon.ShowOwn(deckId: null, m_scrollView.SortedValue);
        icon.ShowCheckMark(IsIn(icon.Id));
    }
}
