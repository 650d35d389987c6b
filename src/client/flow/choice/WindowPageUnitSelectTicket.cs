namespace kvo.client.flow;

/// <summary>Whom a ticket shall bring: one of those that the shop gives for it.</summary>
public sealed class WindowPageUnitSelectTicket : UnitChoicePage
{
    [Template] CanvasOrderController m_canvasOrderController = null!;

    readonly OrderedDictionary<int, cShopData> m_unitCardShopDataPair = [];
    int m_selectUnitCardId;

    /// <summary>Gets the goods that bring whom the player has chosen. Whoever opened the page exchanges them.</summary>
    public Action<cShopData>? OnDecisionAction { get; set; }

    protected override int FigureOrder => m_canvasOrderController.BaseCanvasSortingOrder;

    /// <param name="unitSelectTicketRid">The ticket as the server calls it.</param>
    public static void Open(string unitSelectTicketRid, int sortingOrder,
        Action<WindowPageUnitSelectTicket> callback) =>
        WindowPageManager.Instance.CreateWindowAsync<WindowPageUnitSelectTicket>("UI/Unit/Unit_Select_Ticket", page =>
        {
            page.m_canvasOrderController.SetupUICanvas(sortingOrder);
            page.FindUnits(unitSelectTicketRid);
            page.SetupList();
            WindowPageManager.Instance.OpenPage(page, WindowPageManager.Adjunct.BackAndHeaderTitle,
                WindowPageController.ParentType.TopPopup);
            callback(page);
        }, ignoreIfStateChanged: true, ignoreIfExists: true);

    /// <summary>Shows once more who will come, before the ticket is gone.</summary>
    public override void OnDecideButton()
    {
        if (!m_unitCardShopDataPair.TryGetValue(m_selectUnitCardId, out var chosen)) return;

        WindowExchangeDetail.Open(WindowPageController.ParentType.TopPopup,
            m_canvasOrderController.CanvasMaxSortingOrder, chosen.id, detail =>
        {
            detail.SetEnableInfo(false);
            detail.OnForceExChange = () => detail.AddFinishCloseFunction(() =>
            {
                OnDecisionAction?.Invoke(chosen);
                Close();
            });
        });
    }

    protected override ISearchContext CreateSearchContext() => SearchContextFactory.CreateUnitSearchContext();

    protected override HomeSummonIconController.AddInfo CreateInfo() => new()
    {
        DrawIconFunction = cell => (cell.GetIcon() as UnitIcon)?.ShowFooterStatus(FooterType),
    };

    protected override IEnumerable<cIconKeysData> UpdateIconData() =>
        CreateKeyData(m_unitCardShopDataPair.Keys, GameDataFactory.Instance.CreatePlayerData);

    protected override cIconKeysDataUnit? FindFirst(IReadOnlyList<cIconKeysDataUnit> free) =>
        free.FirstOrDefault(unit => unit.Id == m_selectUnitCardId) ?? free.FirstOrDefault();

    protected override void Picked(cIconKeysDataUnit? unit) => m_selectUnitCardId = unit?.Id ?? 0;

    /// <summary>Nobody here belongs to the player yet. Whom he has looked at is the one to decide about.</summary>
    protected override void OpenDetail(cIconKeysDataUnit unit)
    {
        Picked(unit);
        HomeWindowPageUnitDetailRework.Open((PlayerData)unit.UnitData, GetNeighbour, isShiftCharaId: true);
    }

    void FindUnits(string ticket)
    {
        foreach (var goods in ShopDataBase.Instance.WherePriceRid(ticket))
            if (goods.shopItems.Rewards.FirstOrDefault(
                    static reward => reward.Category == cWalletManager.WalletCategory_Unit) is { } reward
                && cDataUtl.ToInt(reward.Name) is var card and not 0)
                m_unitCardShopDataPair[card] = goods;
    }
}
