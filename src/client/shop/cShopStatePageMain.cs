namespace kvo.client.shop;

/// <summary>The main page of the shop, with a button for each window and the remaining time of an offer.</summary>
public sealed class cShopStatePageMain : WindowCreatePage
{
    /// <summary>The button of one window.</summary>
    public sealed class Categorys
    {
        public eShopWindowType type;
        public Button button = null!;

        /// <summary>The mark for something new in the window.</summary>
        public SceneObject? attentionRoot = null;
    }

    [Template] Categorys[] m_categories = [];
    [Template] StandingPicture? m_standingPicture = null;
    [Template] ShopSalesPeriodButton m_salesPeriodButton = null!;

    public void Setup(ShopStateController.StateCmd? command)
    {
        SetupShopSalesData();
        AddStartOpenFunction(() =>
        {
            m_standingPicture?.Show(Guide.ResourceId);
            if (command != null) OpenStateCmdShopWindow(command);
        });
    }

    public void SetupShopSalesData() => m_salesPeriodButton.Setup();

    /// <summary>Opens the recommended goods, where the offers with an end are.</summary>
    public void OnSalesPeriodButton() => OpenShopDialog(eShopWindowType.Recommend, tabId: 0);

    protected override void OnFirstFrame()
    {
        foreach (var category in m_categories)
        {
            category.button.Click.Add(() => OpenShopDialog(category.type, tabId: 0));
            UpdateAttention(category.type);
        }
    }

    void OpenStateCmdShopWindow(ShopStateController.StateCmd command)
    {
        var type = command.GetWindowType();
        if (type != eShopWindowType.None) OpenShopDialog(type, command.ShopTab?.id ?? 0);
    }

    void OpenShopDialog(eShopWindowType type, int tabId) => WindowPurchaseBase.Open(
        WindowPageController.ParentType.State, SceneChanger.Instance.GetNowScene().GetActiveOrderInLayer(), type, tabId,
        window => window.SelectTabEvent = _ => UpdateAttention(type));

    void UpdateAttention(eShopWindowType type) =>
        Array.Find(m_categories, category => category.type == type)?.attentionRoot?.IsActive =
            UserData.Instance.ShopState.ExistsNotViewShopDataInWindowType(type);
}
