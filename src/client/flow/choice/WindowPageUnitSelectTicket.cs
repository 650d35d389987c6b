using System.Globalization;

namespace kvo.client.shell;

/// <summary>Whom a ticket may fetch: those that the shop gives for it.</summary>
public sealed class WindowPageUnitSelectTicket : WindowPageUnitSelectBase
{
    const string PagePath = "UI/Unit/Unit_Select_Ticket";

    /// <summary>Card by card, what the shop gives for the ticket.</summary>
    readonly OrderedDictionary<int, cShopData> m_unitCardShopDataPair = [];

    /// <summary>Gets the row of the shop that the player has decided on.</summary>
    public Action<cShopData>? OnDecisionAction { get; set; }

    public cShopData? SelectUnitCardShopData => m_unitCardShopDataPair.GetValueOrDefault(SelectUnitCardId);

    /// <summary>Nothing happens while such a page is open already.</summary>
    /// <param name="unitSelectTicketRid">Such as "wallet.sel_ticket.sr_first".</param>
    public static void Open(string unitSelectTicketRid, int sortingOrder, Action<WindowPageUnitSelectTicket>? callback) =>
        WindowPageManager.Instance.CreateWindowAsync<WindowPageUnitSelectTicket>(PagePath, page =>
        {
            page.SetupCanvas(sortingOrder);
            page.Setup(unitSelectTicketRid);
            WindowPageManager.Instance.OpenPage(page, WindowPageManager.Adjunct.BackAndHeaderTitle, WindowPageController.ParentType.TopPopup);
            callback?.Invoke(page);
        }, ignoreIfStateChanged: true, ignoreIfExists: true);

    /// <summary>The window that exchanges things isn't built yet.</summary>
    public override void OnDecision()
    {
        if (SelectUnitCardShopData != null) cToastTypeExpand.SayNotReady();
    }

    protected override HomeSummonIconController.AddInfo DoSetup() => new()
    {
        IconData = [.. m_unitCardShopDataPair.Keys.Select(GameDataFactory.Instance.CreatePlayerData).OfType<PlayerData>().Select(static unit => new cIconKeysDataUnit(eIconType.UnitList, unit, unit.Id))],
        IconSelectAction = OnIconSelect,
        IconLongSelectAction = OnIconLongSelect,
        DrawIconFunction = OnIconDraw,
    };

    protected override ISearchContext CreateSearchContext() => SearchContextFactory.CreateUnitSearchContext();

    protected override void IconDraw(UnitIcon icon)
    {
        icon.UpdateStateText(false, 0);
        icon.ShowFooterStatus(List.SearchContext?.SortOption?.MainSortType.GetIconInfo() ?? eUnitIconFaceType.Level);
    }

    protected override void IconSelect(cIconKeysDataUnit? icon)
    {
        SetupUnitInfo(icon?.UnitData as PlayerData);
        if (icon != null) List.SelectIcon(icon);
    }

    protected override void IconLongSelect(cIconKeysDataUnit? icon) => ShowNotPossUnitDetail(icon);

    void Setup(string unitSelectTicketRid)
    {
        foreach (var row in ShopDataBase.Instance.WherePriceRid(unitSelectTicketRid))
            if (CardOf(row) is { } card) m_unitCardShopDataPair[card] = row;
        Setup();
    }

    static int? CardOf(cShopData row) =>
        row.shopItems.Rewards.FirstOrDefault(static reward => reward.Category == "unit") is { } unit
            && int.TryParse(unit.Name, NumberStyles.Integer, CultureInfo.InvariantCulture, out int card) ? card : null;
}
