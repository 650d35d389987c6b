namespace kvo.client.shop;

/// <summary>The shop screens of the home: the main page, and a window for each kind of goods.</summary>
public sealed class ShopStateController : WindowStateController
{
    /// <summary>
    /// What opens at once: a window, a tab or certain goods. The <c>Option</c> may also name a tab or goods.
    /// </summary>
    public sealed class StateCmd(eShopWindowType windowType, int shopTabId,
        int shopItemId) : WindowStateManager.SceneStateCmd(eHomeStateData.Shop)
    {
        public eShopWindowType m_windowType => windowType;
        public int m_shopTabId { get; private set; } = shopTabId;
        public int m_shopItemId => shopItemId;

        public cShopTab? ShopTab => ShopDataBase.Instance.GetShopTabData(m_shopTabId);
        public cShopData? ShopData => ShopDataBase.Instance.GetData(shopItemId);

        /// <summary>The window to open, if any. For goods it is found by their tab.</summary>
        public eShopWindowType GetWindowType()
        {
            if (windowType != eShopWindowType.None) return windowType;

            var tab = ShopTab ?? FindTab();
            if (tab == null) return eShopWindowType.None;

            m_shopTabId = tab.id;
            return (eShopWindowType)tab.window_type;
        }

        cShopTab? FindTab()
        {
            var shop = ShopDataBase.Instance;
            int named = cDataUtl.ToInt(Option);
            var row = ShopData ?? shop.GetData(named);
            return shop.GetShopTabData(row?.tab_category ?? named);
        }
    }

    const string TemplatePath = "UI/Shop/Shop_Main.prefab";
    const int Hierarchy = 10;

    public override void ActSubFunction(WindowStateManager.SceneStateCmd command) =>
        WindowPageManager.Instance.CreateWindowAsync<cShopStatePageMain>(TemplatePath, page =>
        {
            page.Setup(command as StateCmd);
            ActChangeMainState(page, Hierarchy, isBackToHome: true, WindowPageManager.Adjunct.BackAndHeaderTitle);
        }, ignoreIfStateChanged: true);

    public override void ActSetActiveUI(bool active) => Object.IsActive = active;
}
