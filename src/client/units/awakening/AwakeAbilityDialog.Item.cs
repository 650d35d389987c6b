namespace kvo.client.units;

/// <summary>The fruit that gives units of this kind another awakening point.</summary>
public sealed partial class AwakeAbilityDialog
{
    /// <summary>How much shorter the window is for units that have no fruit.</summary>
    [Template] float m_itemHeight;
    [Template] SceneObject m_awakeItemRoot = null!;
    [Template] cIconBase m_awakeItemIcon = null!;
    [Template] ExpandButton m_awakeItemUseButton = null!;
    [Template] TextLabel m_awakeItemNameText = null!;

    /// <summary>
    /// How many fruits the player has. One label is shown when they are enough, the other when they are too few.
    /// </summary>
    [Template] TextLabel m_awakeItemPossNumOnText = null!;
    [Template] TextLabel m_awakeItemPossNumOffText = null!;
    [Template] TextLabel m_awakeItemCostText = null!;

    Action? m_onUnitAwakeItemUse;

    public Action? OnDecideUnitAwakeItemUseAction { get; set; }

    public void OnUnitAwakeItemUse() => m_onUnitAwakeItemUse?.Invoke();

    void SetupUnitAwakeItem(PlayerData unit)
    {
        var row = GameDataFactory.Instance.GetUnitAwakeItem(unit);
        var goods = row == null ? null : ShopDataBase.Instance.GetData(row.shop_id);
        var icon = goods == null
            ? null : cWalletManager.Instance.CreateIconData(goods.price_category, goods.price_name);
        ShowItemRow(icon != null);
        if (goods == null || icon == null) return;

        long owned = icon.GetPossNum();
        bool isEnough = owned >= goods.price;
        m_awakeItemIcon.Setup(icon);
        m_awakeItemNameText.Text = icon.GetIconName();
        m_awakeItemPossNumOnText.Object.IsActive = isEnough;
        m_awakeItemPossNumOffText.Object.IsActive = !isEnough;
        cTextUtl.SetText(m_awakeItemPossNumOnText, owned);
        cTextUtl.SetText(m_awakeItemPossNumOffText, owned);
        cTextUtl.SetText(m_awakeItemCostText, goods.price);

        var refusal = FindRefusal(unit, isEnough);
        m_awakeItemUseButton.SetGrayout(refusal != null);
        m_onUnitAwakeItemUse = () =>
        {
            if (refusal is { } reason) OnPlayToastAction?.Invoke(cMessageExpand.GetText(reason));
            else
                WindowMessagePopupManager.OpenUnitAwakeItemUsePopup(QuestionOrder, icon, owned, goods.price,
                    () => OnDecideUnitAwakeItemUseAction?.Invoke(), cancel: null);
        };
    }

    /// <summary>
    /// The reason why the unit can't eat a fruit now. The button looks off then, but a tap tells the reason.
    /// </summary>
    static eMessage? FindRefusal(PlayerData unit, bool isEnough) =>
        EventDataBase.Instance.WhyNoFruit(unit.Id)
            ?? (unit.IsMaxAwakePoint ? eMessage.UNIT_MAX_AWAKE_POINT
                : isEnough ? null : eMessage.UNIT_SHORTAGE_AWAKE_ITEM);

    void ShowItemRow(bool isShown)
    {
        if (m_awakeItemRoot.IsActive == isShown) return;

        m_awakeItemRoot.IsActive = isShown;
        var size = m_window.Place.SizeDelta;
        m_window.Place.SizeDelta = size with { Y = size.Y + (isShown ? m_itemHeight : -m_itemHeight) };
    }
}
