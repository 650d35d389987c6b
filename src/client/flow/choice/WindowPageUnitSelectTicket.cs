namespace kvo.client.flow;

/// <summary>The player chooses a unit in exchange for a ticket, from those that the shop offers for it.</summary>
public sealed class WindowPageUnitSelectTicket : UnitChoicePage
{
    [Template] CanvasOrderController m_canvasOrderController = null!;

    readonly OrderedDictionary<int, cShopData> m_unitCardShopDataPair = [];

    /// <summary>Called with the offer for the chosen unit. The caller makes the exchange.</summary>
    public Action<cShopData>? OnDecisionAction { get; set; }

    protected override int FigureOrder => m_canvasOrderController.BaseCanvasSortingOrder;

    /// <param name="unitSelectTicketRid">The server's id of the ticket.</param>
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

    /// <summary>
    /// Shows the chosen unit once more before the ticket is used. A unit that can't awaken any further would bring
    /// hardly anything, which the list doesn't tell, so the player is asked again.
    /// </summary>
    public override void OnDecideButton()
    {
        if (Choice is not { } unit || !m_unitCardShopDataPair.TryGetValue(unit.Id, out var chosen)) return;

        WindowExchangeDetail.Open(WindowPageController.ParentType.TopPopup,
            m_canvasOrderController.CanvasMaxSortingOrder, chosen.id, detail =>
        {
            detail.SetEnableInfo(false);
            detail.OnForceExChange = () => detail.AddFinishCloseFunction(() =>
            {
                if (chosen.HasMaxAwakingUnitReward)
                    WindowMessagePopupManager.OpenFullUnitCheckPopup(CanvasOrder.AboveQuestions, Exchange);
                else Exchange();
            });
        });

        void Exchange()
        {
            OnDecisionAction?.Invoke(chosen);
            Close();
        }
    }

    protected override ISearchContext CreateSearchContext() => SearchContextFactory.CreateUnitSearchContext();

    protected override HomeSummonIconController.AddInfo CreateInfo() => new()
    {
        DrawIconFunction = cell => (cell.GetIcon() as UnitIcon)?.ShowFooterStatus(m_scrollView.SortedValue),
    };

    protected override IEnumerable<cIconKeysData> UpdateIconData() =>
        cIconKeysDataUnit.CreateKeyData(m_unitCardShopDataPair.Keys, GameDataFactory.Instance.CreatePlayerData);

    /// <summary>The player doesn't have these units yet. The one that was looked at last is selected.</summary>
    protected override void OpenDetail(cIconKeysDataUnit unit)
    {
        Choice = unit;
        HomeWindowPageUnitDetailRework.Open((PlayerData)unit.UnitData, NeighboursOf(unit), isShiftCharaId: true);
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
