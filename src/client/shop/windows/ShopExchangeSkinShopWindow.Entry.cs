/*
 * Opens the costume window from one of two prefabs, with a price or for viewing only. Both ways go
 * through Create, which shows the costume and then runs the optional setup. For a sale, the
 * window's button calls Accept, which may ask first, then requests the exchange and reports
 * success to onAccept.
 */
namespace kvo.client.shop;

public sealed partial class ShopExchangeSkinShopWindow
{
    /// <param name="onAccept">Called with the number that was exchanged, which is always 1.</param>
    public static void Open(int unit_id, int skin_id, bool isExchange, bool canPurchase, cShopData shopData,
        int orderInLayer, Action<int> onAccept) =>
        Create("UI/Shop/Shop_ExchangeSkinShopWindow.prefab", unit_id, skin_id, orderInLayer, window =>
        {
            window.SetupPrice(isExchange, canPurchase, shopData);
            window.m_onAccept = () => Accept(unit_id, shopData, onAccept);
        });

    /// <summary>Shows a costume that isn't for sale, such as a reward.</summary>
    public static void OpenViewOnlyWindow(int unit_id, int skin_id, int orderInLayer = -1) =>
        Create("UI/Shop/Shop_ExchangeViewOnlySkinShopWindow.prefab", unit_id, skin_id, orderInLayer, setup: null);

    static void Create(string path, int unitId, int skinId, int orderInLayer,
        Action<ShopExchangeSkinShopWindow>? setup) =>
        WindowPageManager.Instance.OpenDialog<ShopExchangeSkinShopWindow>(path, window =>
        {
            // A negative order selects the default: -1 gives CanvasOrder.Stage, while 0 and above
            // are used as they are.
            window.ShowCostume(unitId, skinId, orderInLayer < 0 ? CanvasOrder.Stage : orderInLayer);
            setup?.Invoke(window);
        }, onlyOnce: true);

    /// <summary>Asks the player before buying a costume for a missing unit.</summary>
    static void Accept(int unitId, cShopData goods, Action<int> onAccept)
    {
        // The window closes right after calling this, so the question and the exchange work only
        // with the arguments, not with the window.
        if (UserData.Instance.GetPossUnitFromCardId(unitId) != null) Exchange();
        else WindowMessagePopupManager.OpenSkinUnitCheckPopup(CanvasOrder.AboveQuestions, Exchange, canselAction: null);

        void Exchange()
        {
            // Checked at the last moment, as the sale can end while the player is still deciding.
            if (goods.IsInTerm)
                ServerAccessManager.Instance.ExchangeShopItem(goods.id, 1, _ => onAccept(1), onError: null);
            else cToastTypeExpand.SayFailure(cMessageExpand.GetText(eMessage.SHOP_OVER));
        }
    }
}
