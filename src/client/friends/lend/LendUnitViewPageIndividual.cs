/*
 * Lets the player put an owned unit into one lending place, or empty that place. The place number
 * in m_slot decides what PresentUnit returns, and the list, its remove entry and the decision all
 * compare with that. OnDecideButton sends all the places together, with only this one changed, and
 * closes the page after the reply. Picked keeps the preview in step with the selection.
 */
namespace kvo.client.friends;

/// <summary>Chooses the unit that the player lends in one of three places.</summary>
public sealed class LendUnitViewPageIndividual : UnitChoicePage
{
    [Template] CanvasOrderController m_canvasOrderController = null!;

    /// <summary>Shows the selected unit as other players will see it.</summary>
    [Template] cIconBase m_stamp = null!;

    /// <summary>
    /// Index into LendUnitIds, counted from 0. Open sets it before SetupList, because the list's
    /// overrides read PresentUnit and would otherwise look at place 0.
    /// </summary>
    int m_slot;

    int PresentUnit => UserData.Instance.GetLendUnitInvIds(m_slot);

    public static void Open(int slot, int orderBelow) =>
        WindowPageManager.Instance.CreateWindowAsync<LendUnitViewPageIndividual>(
            "UI/Unit/Unit_LendSelectUnit.prefab", page =>
            {
                page.m_slot = slot;
                page.SetupList();
                page.m_canvasOrderController.SetupUICanvas(orderBelow + 50);
                WindowPageManager.Instance.OpenPage(page, WindowPageManager.Adjunct.BackAndHeaderTitle,
                    WindowPageController.ParentType.TopPopup);
            }, ignoreIfStateChanged: true, ignoreIfExists: true);

    protected override int FigureOrder => m_canvasOrderController.BaseCanvasSortingOrder;

    public override void OnDecideButton()
    {
        // No choice becomes 0, which is sent as an empty place. If the place already holds 0, the
        // comparison below closes the page without a request.
        int unit = Choice?.Id ?? 0;
        if (unit == PresentUnit)
        {
            Close();
            return;
        }
        // Works on a copy, so UserData keeps the old units if the request fails. With units 11, 0,
        // 13 and slot 1, choosing 12 sends 11, 12, 13.
        int[] units = [.. UserData.Instance.LendUnitIds];
        units[m_slot] = unit;
        ServerAccessManager.Instance.UpdateLendUnits(units, _ =>
        {
            if (IsAlive) Close();
        }, onError: null);
    }

    protected override ISearchContext CreateSearchContext() => SearchContextFactory.CreateLendUnitSearchContext();

    /// <summary>
    /// The remove entry is offered only if the place holds a unit that the player owns. This is
    /// worked out once, when the info is created.
    /// </summary>
    protected override HomeSummonIconController.AddInfo CreateInfo() => new()
    {
        RemoveFlag = UserData.Instance.IsPossessUnit(PresentUnit),
        DrawIconFunction = cell => (cell.GetIcon() as UnitIcon)?.ShowOwn(0, m_scrollView.SortedValue),
        PickupFunction = IsPresent,
        DropoffFunction = static record => !record.Selectable,
    };

    protected override IEnumerable<cIconKeysData> UpdateIconData()
    {
        var units = cIconKeysDataUnit.OwnUnits.ToList();
        // A unit can't be lent in two places. With 11 and 12 lent and slot 0 holding 11, unit 11
        // stays selectable, 12 doesn't, and units that aren't lent do.
        foreach (var unit in units)
            unit.Selectable = unit.Id == PresentUnit || !UserData.Instance.LendUnitIds.Contains(unit.Id);
        return units;
    }

    protected override bool IsPresent(cIconKeysData record) =>
        record is cIconKeysDataUnit unit && unit.Id == PresentUnit;

    /// <summary>Opens the unit's page, on which nothing can be changed here.</summary>
    protected override void OpenDetail(cIconKeysDataUnit unit) => HomeWindowPageUnitDetailRework.Open(
        unit.Id, NeighboursOf(unit), canChange: false, ignoreIfExists: true);

    /// <summary>
    /// Null means that nothing is selected, so the preview is hidden. Otherwise it gets a new icon
    /// record of its own type, and the one in the list isn't changed.
    /// </summary>
    protected override void Picked(cIconKeysDataUnit? unit)
    {
        m_stamp.Object.IsActive = unit != null;
        if (unit != null) m_stamp.Setup(new cIconKeysDataUnit(eIconType.DeckUnit, unit.UnitData, unit.Id));
    }
}
