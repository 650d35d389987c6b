/*
 * Shows a festival's name, the player's amount of the shop's currency and a button that opens the
 * shop. Setup finds the shop's tab, on which both the amount and the button then depend. Later
 * wallet changes renew the amount through SetText.
 */
namespace kvo.client.quest;

/// <summary>The stall of a festival: how much of its currency the player has, and the way to its shop.</summary>
public sealed class EventBackMoveShop : EventBackBase
{
    [Template] TextLabel m_name = null!;

    /// <summary>The currency that the shop accepts.</summary>
    [Template] ImageView m_icon = null!;
    [Template] TextLabel m_text = null!;
    [Template] TextLabel m_buttonText = null!;
    /// <summary>
    /// Stays null if no tab is found for the festival; then no icon is loaded, the amount is 0 and
    /// the shop is opened with id 0.
    /// </summary>
    cShopTab? m_tab;

    public override void Setup(int eventId, int chapterId)
    {
        base.Setup(eventId, chapterId);
        var events = EventDataBase.Instance;
        m_name.Text = events.GetEventData(eventId)?.name ?? "";
        m_buttonText.Text = cMessageExpand.GetText(events.IsPermanentEvent(eventId)
            ? eMessage.EVENT_EXCHANGE_BUTTON_TEXT
            : eMessage.EVENT_SHOP_BUTTON_TEXT);
        m_tab = ShopDataBase.Instance.GetShopTabData(events.GetEventShopId(eventId) ?? 0);
        if (m_tab != null)
            cImageUtl.LoadStockOfImageSprite(
                m_icon, $"Icon/Wallet/{m_tab.main_draw_wallet_category}_{m_tab.main_draw_wallet_name}");
        // Comes after m_tab is set, because SetText reads the currency from it.
        cWalletManager.Instance.SubScribe(_ => SetText(), this);
        SetText();
    }

    public void OnMoveShop() => WindowPurchaseBase.Open(WindowPageController.ParentType.TopPopup,
        SceneChanger.Instance.GetNowScene().GetActiveOrderInLayer(), eShopWindowType.ExchangePage, m_tab?.id ?? 0);

    void SetText() => cTextUtl.SetText(m_text, m_tab == null ? 0 : cWalletManager.Instance.GetValue(
        m_tab.main_draw_wallet_category, m_tab.main_draw_wallet_name));
}
