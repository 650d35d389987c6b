namespace kvo.client.shop;

/// <summary>The shop screens of the home: so far only how others ask for them.</summary>
public abstract class ShopStateController : WindowStateController
{
    public sealed class StateCmd(eShopWindowType windowType, int shopTabId,
        int shopItemId) : WindowStateManager.SceneStateCmd(eHomeStateData.Shop)
    {
        public eShopWindowType m_windowType => windowType;
        public int m_shopTabId => shopTabId;
        public int m_shopItemId => shopItemId;
    }
}
