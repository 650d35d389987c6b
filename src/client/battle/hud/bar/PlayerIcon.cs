namespace kvo.client.battle;

/// <summary>
/// The icon of a unit that can be sent: its price, how many of it are left, and how long it still has to wait.
/// </summary>
public sealed class PlayerIcon : UnitIconBase, IPointerDown
{
    [Template] ImageView? m_attribute = null;
    [Template] TextLabel m_cost = null!;

    /// <summary>How many of a token are left.</summary>
    [Template] TextLabel m_stock = null!;
    [Template] SkillMeter? m_standbyMeter = null;

    /// <summary>Makes the icon grey while its unit can't be sent.</summary>
    [Template] EffectiveComponent m_component = null!;
    Action<PlayerIcon, PointerEvent>? m_onPointerDownAction;
    string m_stockSign = "";
    bool m_isGrey;

    public CharacterStandbyData StandbyData { get; private set; } = null!;

    public void SetPointerDownAction(Action<PlayerIcon, PointerEvent> action) => m_onPointerDownAction = action;

    // A press is enough: the same finger drags the unit onto the field.
    public void OnPointerDown(PointerEvent pointer) => m_onPointerDownAction?.Invoke(this, pointer);

    // Hot: every icon, every frame.
    public void ActUpdate()
    {
        SetGrey(!StandbyData.IsReady());
        m_cost.Text = NumberTexts.Of(StandbyData.SummonCost);
        m_stock.Text = NumberTexts.Of(StandbyData.Data.Stock, m_stockSign);
        m_standbyMeter?.SetSkillCountNumber(StandbyData.StandbyCount);
    }

    protected override void SetData(cIconKeysDataUnit unit)
    {
        base.SetData(unit);
        if (unit.UnitData.IsToken && !unit.IsBomUnitIcon) ShowSquareToken(unit);
        m_attribute?.Object.IsActive = !unit.IsBomUnitIcon;
        if (m_attribute != null)
            cImageUtl.LoadStockOfImageSprite(m_attribute, unit.UnitData.Attribute.GetTypeIconPath());
        m_cost.Text = NumberTexts.Of((unit.UnitData as PlayerData)?.Cost ?? 0);
        m_stock.Object.IsActive = unit.UnitData.IsToken;
        m_stockSign = unit.IsBomUnitIcon ? "あと " : "×";
        if (unit is cIconKeysDataPlayer waiting) StandbyData = waiting.StandbyData;
    }

    /// <summary>
    /// Records give all tokens the round frame of support units, but a token that is no support unit has the square
    /// face of a unit.
    /// </summary>
    void ShowSquareToken(cIconKeysDataUnit token) =>
        Icon?.Setup(token.UnitData.Attribute.GetFaceIconBackPath(""), token.IconPath,
            token.UnitData.RarityData.GetFramePath(""), token.EffectPath);

    void SetGrey(bool isGrey)
    {
        if (m_isGrey == isGrey) return;

        m_isGrey = isGrey;
        m_component.SetEffective(!isGrey);
    }
}
