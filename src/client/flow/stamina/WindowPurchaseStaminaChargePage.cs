/*
 * Turns a slider position into a number of uses, prices it in the chosen wallet and sends it to
 * the server. Each new number runs through SetItemName, which stores it and shows the price, into
 * SetStamina, which limits it and sets the slider's range and the button. A change of stamina only
 * sets a flag, and OnFrame then runs SetStamina again. After a successful use the page closes
 * first, then Finish shows the gain.
 */
namespace kvo.client.flow;

/// <summary>Lets the player choose how much stamina to restore, and shows the price and the result.</summary>
public sealed class WindowPurchaseStaminaChargePage : WindowCreatePage
{
    [Template] cIconBase m_icon = null!;
    [Template] TextLabel m_name = null!;
    [Template] TextLabel m_text = null!;
    [Template] Slider m_slider = null!;
    [Template] SceneObject m_sliderRoot = null!;
    [Template] TextLabel m_now = null!;
    [Template] TextLabel m_max = null!;

    /// <summary>The views of the price. Free and paid stones have one each, copied from the first.</summary>
    [Template] List<CostViewDiv> m_costView = [];
    [Template] SceneObject m_addCostView = null!;
    [Template] CostViewDiv m_stamina = null!;
    [Template] SceneObject m_stoneDescText = null!;
    [Template] Button m_useButton = null!;

    cIconKeysDataWallet m_iconData = null!;
    Action? m_restored;
    int m_staminaPrice;
    /// <summary>
    /// Counts uses, not items: 3 uses at a price of 10 cost 30 items.
    /// </summary>
    int m_num;

    /// <summary>
    /// Whether the stamina has changed. That is shown in the next frame, but not after a purchase, because the page is
    /// closing then.
    /// </summary>
    bool m_isOutdated;

    public static void Open(cIconKeysDataWallet wallet, Action? restored) =>
        WindowPageManager.Instance.OpenDialog<WindowPurchaseStaminaChargePage>("UI/Stamina/StaminaPurchase.prefab",
            page => page.Setup(wallet, restored), onlyOnce: true);

    int Value
    {
        get => (int)m_slider.Value;
        set
        {
            m_slider.Value = value;
            SetItemName(value);
        }
    }

    public void Setup(cIconKeysDataWallet wallet, Action? restored)
    {
        (m_iconData, m_restored, m_staminaPrice) = (wallet, restored, cShopListItemStamina.PriceOf(wallet));
        // Stones always restore all of the stamina.
        m_sliderRoot.IsActive = !wallet.WalletData.IsStone;
        m_stoneDescText.IsActive = wallet.WalletData.IsStone;
        m_icon.Setup(wallet);
        m_name.Text = wallet.IconName;
        m_text.Text = cMessageExpand.GetText(eMessage.EXCHANGE_EFF_STAMINA_TEXT, wallet.GetPositionEffText());
        SetupCostViews();
        UserData.Instance.SubScribe(_ => m_isOutdated = true, this, UserData.Param.Stamina);
        // Comes last, as SetItemName needs the wallet, the price and the cost views set up above.
        Value = 0;
    }

    public void OnValueCount(int num) => Value = (int)Math.Clamp(Value + num, m_slider.Min, m_slider.Max);
    public void OnValueChange(float value) => SetItemName((int)value);

    public void OnUseButton()
    {
        int before = UserData.Instance.Stamina;
        ServerAccessManager.Instance.RestoreStamina(m_iconData.WalletData, m_num, _ =>
        {
            int gained = UserData.Instance.Stamina - before;
            AddFinishCloseFunction(() => Finish(gained));
            Close();
        }, onError: null);
    }

    protected override void OnFrame()
    {
        if (m_isOutdated && !IsLeaving) SetStamina();
    }

    void Finish(int gained)
    {
        // Without a gain there is no popup, and m_restored isn't called either.
        if (gained <= 0) return;

        var message = cMessageExpand.GetMessage(eMessage.STAMINA_RECOVERED, gained);
        WindowPopupPage.Open(message, WindowPopupPage.Layout.Ok, popup =>
        {
            popup.AddFinishCloseFunction(m_restored);
            popup.OpenAsDialog();
        });
    }

    void SetupCostViews()
    {
        var wallet = m_iconData.WalletData;
        foreach (var (i, name) in cWalletManager.Instance.GetOriginWalletName(wallet.Name).Index())
        {
            // The index rises by one, so one copy at a time is enough: with one view and two
            // names, the second round adds index 1.
            if (i == m_costView.Count) m_costView.Add(m_costView[0].Object.Copy(m_addCostView).Get<CostViewDiv>()!);
            m_costView[i].SetName(cWalletManager.Instance.GetOriginName(wallet.Category, name));
            m_costView[i].SetIcon(cWalletManager.GetPointIconPath(wallet.Category, name));
        }
    }

    /// <summary>Shows the number of items to use and its price.</summary>
    void SetItemName(int num)
    {
        m_num = num;
        long cost = (long)num * m_staminaPrice;
        cTextUtl.SetText(m_now, cost);
        var wallet = m_iconData.WalletData;
        // Relies on SplitPrice giving no more parts than SetupCostViews has made views, and in the
        // same order.
        foreach (var (i, (_, held, left)) in
            cWalletManager.Instance.SplitPrice(wallet.Category, wallet.Name, cost).Index())
            m_costView[i].SetCost(held, left);
        SetStamina();
    }

    /// <summary>
    /// Shows the stamina before and after. As it also recovers by itself, the allowed number may become smaller.
    /// </summary>
    void SetStamina()
    {
        m_isOutdated = false;
        int stamina = UserData.Instance.Stamina;
        long effect = m_iconData.EfficacyValue;
        long room = Math.Max(UserData.Instance.StaminaMaxCap - stamina, 0);
        // Limited by the items held and by the room below the cap: 7 potions at price 1, with room
        // for 250 at 100 each, give min(7, 2) = 2. An effect of 0 allows none and avoids a
        // division by zero.
        int most = (int)Math.Min(m_iconData.GetPossNum() / m_staminaPrice, effect == 0 ? 0 : room / effect);
        if (m_num > most)
        {
            // The setter leads back here through SetItemName with the number at the limit, and
            // that inner pass fills the views.
            Value = most;
            return;
        }
        m_stamina.SetCost(stamina, stamina + effect * m_num);
        m_slider.Max = most;
        // 0 when nothing can be used, otherwise 1, so Min never exceeds Max.
        m_slider.Min = Math.Min(most, 1);
        cTextUtl.SetText(m_max, (long)most * m_staminaPrice);
        // With no use chosen, the button gives the reason: if the stamina could still take the
        // effect, items are short, otherwise it is full.
        m_useButton.AllowUnless(m_num > 0 ? null
            : UserData.Instance.CanStaminaReceive(effect)
                ? cMessageExpand.GetText(eMessage.GACHA_SHORTAGE, m_iconData.GetIconName())
                : cMessageExpand.GetText(eMessage.STAMINA_FULL));
    }
}
