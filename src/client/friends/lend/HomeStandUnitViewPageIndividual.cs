/*
 * Lets the player pick one of the owned units as the home unit. Open builds the list and the
 * canvas before it shows the page, and the overrides tell the base class which units to list and
 * which one is present. OnDecideButton saves the choice on the server and closes the page when the
 * reply comes.
 */
namespace kvo.client.friends;

/// <summary>Chooses the unit that is shown at home and on the player's card.</summary>
public sealed class HomeStandUnitViewPageIndividual : UnitChoicePage
{
    [Template] CanvasOrderController m_canvasOrderController = null!;

    public static void Open(int orderBelow) =>
        WindowPageManager.Instance.CreateWindowAsync<HomeStandUnitViewPageIndividual>(
            "UI/Unit/Unit_HomeStandSelectUnit.prefab", page =>
            {
                // The offset of 50 lifts this page over its caller: an orderBelow of 200 gives
                // 250.
                page.SetupList();
                page.m_canvasOrderController.SetupUICanvas(orderBelow + 50);
                WindowPageManager.Instance.OpenPage(page, WindowPageManager.Adjunct.BackAndHeaderTitle,
                    WindowPageController.ParentType.TopPopup);
            }, ignoreIfStateChanged: true, ignoreIfExists: true);

    protected override int FigureOrder => m_canvasOrderController.BaseCanvasSortingOrder;

    public override void OnDecideButton()
    {
        // With no choice, or with the present unit chosen, there is nothing to save, so the page
        // closes without a request.
        if (Choice is not { } unit || IsPresent(unit))
        {
            Close();
            return;
        }
        var prefs = UserData.Instance.HomePrefs;
        prefs.SetFavoriteUnitCard(unit.UnitData.Id);
        ServerAccessManager.Instance.UpdatePrefs(prefs, _ =>
        {
            // This comes before the IsAlive check because the home unit must be updated even if
            // the player has already left the page.
            UserData.Instance.UpdateHomeUnit();
            if (IsAlive) Close();
        }, onError: null);
    }

    protected override ISearchContext CreateSearchContext() => SearchContextFactory.CreateStandUnitSearchContext();

    protected override HomeSummonIconController.AddInfo CreateInfo() => new()
    {
        DrawIconFunction = static cell => (cell.GetIcon() as UnitIcon)?.ShowOwn(0, eUnitIconFaceType.Level),
        IconLongSelectAction = static _ => { },
    };

    protected override IEnumerable<cIconKeysData> UpdateIconData() => cIconKeysDataUnit.OwnUnits;

    /// <summary>
    /// Compares the ids of owned units, not of cards, so a second copy of the same card doesn't
    /// count as present.
    /// </summary>
    protected override bool IsPresent(cIconKeysData record) =>
        record is cIconKeysDataUnit unit && unit.Id == UserData.Instance.HomeUnitId.InvId;
}
