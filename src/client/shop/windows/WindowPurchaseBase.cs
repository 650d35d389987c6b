namespace kvo.client.shop;

/// <summary>
/// A window of the shop with its tabs, the goods of the selected tab, and the currency that it accepts.
/// <para><c>.Goods.cs</c> holds the list of goods, <c>.Purchase.cs</c> the purchase.</para>
/// </summary>
public sealed partial class WindowPurchaseBase : WindowCreatePage
{
    [Template] CanvasOrderController m_canvasController = null!;
    [Template] ScrollView m_tabScroll = null!;
    [Template] ImageView m_scrollLeftImage = null!;
    [Template] ImageView m_scrollRightImage = null!;
    [Template] cToggleButtonGroup m_toggleButtonGroup = null!;

    /// <summary>Copied for each tab.</summary>
    [Template] ShopTabContent m_shopTabContent = null!;
    [Template] ImageView? m_walletImage = null;
    [Template] TextLabel? m_walletCount = null;
    [Template] TextLabel? m_walletNameText = null;

    /// <summary>Opens the explanation of free and paid stones, in tabs that accept stones.</summary>
    [Template] SceneObject? m_stoneInfo = null;

    /// <summary>The second currency that the tab accepts.</summary>
    [Template] SceneObject? m_secondWallet = null;
    [Template] ImageView? m_secondWalletImage = null;
    [Template] TextLabel? m_secondWalletCount = null;
    [Template] TextLabel? m_secondWalletName = null;
    [Template] SceneObject? m_dateRoot = null;
    [Template] TextLabel? m_dateText = null;
    [Template] TextLabel? m_timerText = null;

    readonly OrderedDictionary<int, ShopTabContent> m_shopTabs = [];
    WindowPageController.ParentType m_parentType = WindowPageController.ParentType.None;
    eShopWindowType m_shopType;
    int m_currentTabId;

    /// <summary>Called with each tab that is selected.</summary>
    public Action<int>? SelectTabEvent { get; set; }

    public cShopTab? CurrentTab => ShopDataBase.Instance.GetShopTabData(m_currentTabId);

    int Order => m_canvasController.BaseCanvasSortingOrder;

    public void SetupCanvas(int sortingOrder) => m_canvasController.SetupUICanvas(sortingOrder);

    public void OnStoneInfo() => WindowCheckStonePage.Open(m_parentType, Order);

    public void OpenStoneDetail() => WindowPageStoneDetailsViewPopup.Open(Order + CanvasOrder.WindowStep,
        WindowPageStoneDetailsViewPopup.TabType.None);

    /// <param name="steps">1 shows the tabs on the right, -1 those on the left.</param>
    public void OnMoveTabs(int steps) =>
        m_tabScroll.GlideBy(new Vector2(-steps * m_tabScroll.Viewport.Size.X * 0.75f, 0f));

    public void OnTabScrollValueChanged()
    {
        bool scrolls = m_tabScroll.Horizontal;
        m_scrollLeftImage.Object.IsActive = scrolls && m_tabScroll.HorizontalPosition > 0f;
        m_scrollRightImage.Object.IsActive = scrolls && m_tabScroll.HorizontalPosition < 1f;
    }

    void Setup(eShopWindowType shopWindowType, int shopTabId)
    {
        m_shopType = shopWindowType;
        m_toggleButtonGroup.SetPressEvent(PressTab);
        AddStartOpenFunction(() =>
        {
            SetupTabs(shopTabId);
            FollowTime();
        });
    }

    /// <summary>Selects a tab. If its shop has ended on the screen, the tabs that are open now are shown.</summary>
    void PressTab(int shopTabId)
    {
        if (m_shopTabs.TryGetValue(shopTabId, out var content) && !content.ShopTab.IsBeingHeld) SetupTabs(shopTabId);
        else SelectTab(shopTabId, isForcedUpdate: false);
    }

    void SetupTabs(int shopTabId)
    {
        SetupToggleButtons(GetTabDataForSetup(shopTabId));
        m_currentTabId = m_shopTabs.ContainsKey(shopTabId) ? shopTabId : m_shopTabs.Keys.FirstOrDefault();
        // The page that leads here may be older than the end of its festival's shop.
        if (shopTabId > 0 && m_currentTabId != shopTabId)
            cToastTypeExpand.MakeToast(eToastType.Fast, cMessageExpand.GetText(eMessage.SHOP_OVER));
        SelectTab(m_currentTabId, isForcedUpdate: true);
        SetupTabScroll();
    }

    /// <summary>The open tabs of this window. The shop of a permanent festival is shown alone.</summary>
    IEnumerable<cShopTab> GetTabDataForSetup(int initialShopTabId)
    {
        if (EventDataBase.Instance.IsShopOfPermanentEvent(initialShopTabId)
            && ShopDataBase.Instance.GetShopTabData(initialShopTabId) is { } only)
            return [only];

        return ShopDataBase.Instance.GetTypeShopTabData(m_shopType)
            .Where(static tab => tab.IsBeingHeld && !EventDataBase.Instance.IsShopOfPermanentEvent(tab.id))
            .OrderBy(static tab => tab.priority);
    }

    void SetupToggleButtons(IEnumerable<cShopTab> tabs)
    {
        m_toggleButtonGroup.RemoveAll();
        m_shopTabs.Clear();
        foreach (var tab in tabs)
        {
            var content = m_shopTabContent.Object.Copy(m_tabScroll.Content.Object).Get<ShopTabContent>()!;
            content.Object.IsActive = true;
            content.Setup(tab);
            content.ActiveAttention(UserData.Instance.ShopState.ExistsNotViewShopDataInTab(tab.id));
            m_toggleButtonGroup.Add(content.TabToggleButton, tab.id);
            m_shopTabs[tab.id] = content;
        }
        m_shopTabContent.Object.IsActive = false;
    }

    void SelectTab(int selectTabId, bool isForcedUpdate)
    {
        if (!isForcedUpdate && selectTabId == m_currentTabId
            || !m_shopTabs.TryGetValue(selectTabId, out var content))
            return;

        m_currentTabId = selectTabId;
        m_toggleButtonGroup.Select(selectTabId);
        SetupShopItemList(selectTabId);
        SetupCostItemCount(content.ShopTab);
        SetupDateText(content.ShopTab);
        content.ActiveAttention(false);
        SelectTabEvent?.Invoke(selectTabId);
    }

    /// <summary>Lets the tabs scroll if they don't all fit.</summary>
    void SetupTabScroll()
    {
        m_tabScroll.Content.Object.Get<LayoutGroup>()!.LayoutNow();
        m_tabScroll.Horizontal = m_tabScroll.Content.Size.X > m_tabScroll.Viewport.Size.X;
        if (m_shopTabs.TryGetValue(m_currentTabId, out var chosen)) m_tabScroll.Reveal(chosen.Place);
        OnTabScrollValueChanged();
    }

    void SetupCostItemCount(cShopTab tab)
    {
        cIconKeysData[] currencies = [.. tab.GetDrawIconData()];
        Show(currencies.FirstOrDefault(), m_walletImage, m_walletNameText, m_walletCount);
        Show(currencies.ElementAtOrDefault(1), m_secondWalletImage, m_secondWalletName, m_secondWalletCount);
        m_secondWallet?.IsActive = currencies.Length > 1;
        m_stoneInfo?.IsActive = cWalletManager.IsStone(tab.main_draw_wallet_name);

        static void Show(cIconKeysData? currency, ImageView? image, TextLabel? name, TextLabel? count)
        {
            if (currency == null) return;

            cImageUtl.LoadStockOfImageSprite(image, currency.IconPath ?? "");
            name?.Text = currency.GetIconName();
            count?.Text = ShopText.Commas(currency.GetPossNum());
        }
    }

    void SetupDateText(cShopTab tab)
    {
        if (m_dateRoot == null) return;

        // A shop that has just ended already has its next end, which doesn't belong to the empty list.
        m_dateRoot.IsActive = tab is { IsTermData: true, IsBeingHeld: true, EndDate: not null };
        m_dateText?.Text = Format(D.DATE_FORMAT_YMD);
        m_timerText?.Text = Format(D.DATE_FORMAT_HM);

        string Format(string pattern) => tab.EndDate?.ToString(pattern) ?? "";
    }
}
