/*
 * Decides what a tapped costume offers and carries it out. Select opens a popup with one of three
 * outcomes: an owned costume goes to Wear, one that FindOffer finds in the shop goes to GoTo, and
 * anything else can only be closed. Wear and GoTo both close this window as well.
 */
namespace kvo.client.units;

/// <summary>
/// What a tap on a costume leads to: owned ones can be put on; others may be for sale now or later.
/// </summary>
public sealed partial class WindowMenuDressUp
{
    /// <summary>Goods of this shop tab are never for sale openly.</summary>
    const int HiddenTab = 304;

    public void Select(string tag)
    {
        // The frame follows the tap at once; SelectWorn puts it back on the worn costume when the
        // popup starts to close.
        foreach (var icon in iconList) icon.SelectFrame(icon.IconTag == tag);
        int skin = int.Parse(tag);
        string text = GameDataFactory.Instance.UnitSkinTable.GetData(m_unitId, skin)?.description ?? "";
        WindowPageManager.Instance.OpenDialog<WindowChangeSkinPopup>("UI/Menu/CharaSkinSelectPopup.prefab", popup =>
        {
            // Skin 0 is the usual clothes: it needs only the unit, is never looked up in the shop
            // and never shows the notice for unavailable costumes.
            if (skin == 0 ? UserData.Instance.HasSkin(m_unitId) : UserData.Instance.HasSkin(m_unitId, skin))
                popup.Setup(text, enableShop: false, () => Wear(skin));
            else if (skin != 0 && FindOffer(skin) is { } offer) popup.Setup(text, enableShop: true, () => GoTo(offer));
            else popup.SetupClose(text, ext: skin != 0);
            popup.AddStartCloseFunction(SelectWorn);
        }, onlyOnce: true, WindowPageController.ParentType.TopPopup, Get<Canvas>()!.Order + CanvasOrder.WindowStep);
    }

    cShopData? FindOffer(int skin) => ShopDataBase.Instance.GetShopData().FirstOrDefault(goods =>
        goods.IsInTerm && goods.IsUnitSkin && goods.UnitSkinUnitCardId == m_unitId && goods.UnitSkinSkinId == skin
        && IsEnableTab(goods.tab_category));

    static bool IsEnableTab(int id) =>
        id != HiddenTab && ShopDataBase.Instance.GetShopTabData(id) is { IsBeingHeld: true };

    void Wear(int skin)
    {
        UserData.Instance.UpdateEquipSkin(m_unitId, skin);
        m_onChangeSkin();
        Close();
    }

    void GoTo(cShopData offer)
    {
        // The tab can't be null here, because FindOffer takes only goods whose tab passed
        // IsEnableTab.
        var window = (eShopWindowType)ShopDataBase.Instance.GetShopTabData(offer.tab_category)!.window_type;
        SceneChanger.Instance.CallStringFunction(
            new ShopStateController.StateCmd(window, offer.tab_category, shopItemId: 0));
        Close();
    }
}
