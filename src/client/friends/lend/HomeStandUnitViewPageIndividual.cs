namespace kvo.client.friends;

/// <summary>Chooses the unit that is shown at home and on the player's card.</summary>
public sealed class HomeStandUnitViewPageIndividual : UnitChoicePage
{
    [Template] CanvasOrderController m_canvasOrderController = null!;

    int m_picked;

    static int PresentUnit => UserData.Instance.HomeUnitId.InvId;

    public static void Open(int orderBelow) =>
        WindowPageManager.Instance.CreateWindowAsync<HomeStandUnitViewPageIndividual>(
            "UI/Unit/Unit_HomeStandSelectUnit.prefab", page =>
            {
                page.m_picked = PresentUnit;
                page.SetupList();
                page.m_canvasOrderController.SetupUICanvas(orderBelow + 50);
                WindowPageManager.Instance.OpenPage(page, WindowPageManager.Adjunct.BackAndHeaderTitle,
                    WindowPageController.ParentType.TopPopup);
            }, ignoreIfStateChanged: true, ignoreIfExists: true);

    protected override int FigureOrder => m_canvasOrderController.BaseCanvasSortingOrder;

    public override void OnDecideButton()
    {
        if (m_picked == PresentUnit || UserData.Instance.GetPossUnitFromInvId(m_picked) is not { } unit)
        {
            Close();
            return;
        }
        var prefs = UserData.Instance.HomePrefs;
        prefs.SetFavoriteUnitCard(unit.CharaId);
        ServerAccessManager.Instance.UpdatePrefs(prefs, _ =>
        {
            UserData.Instance.UpdateHomeUnit();
            if (IsAlive) Close();
        }, onError: null);
    }

    protected override ISearchContext CreateSearchContext() => SearchContextFactory.CreateStandUnitSearchContext();

    protected override HomeSummonIconController.AddInfo CreateInfo() => new()
    {
        DrawIconFunction = static cell => DrawMarks(cell)?.ShowFooterStatus(eUnitIconFaceType.Level),
        IconLongSelectAction = static _ => { },
    };

    protected override IEnumerable<cIconKeysData> UpdateIconData() => CreateOwnUnits();

    protected override cIconKeysDataUnit? FindFirst(IReadOnlyList<cIconKeysDataUnit> free) =>
        free.FirstOrDefault(unit => unit.Id == m_picked) ?? free.FirstOrDefault();

    protected override void Picked(cIconKeysDataUnit? unit) => m_picked = unit?.Id ?? 0;
}
