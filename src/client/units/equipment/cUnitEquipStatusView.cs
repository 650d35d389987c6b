namespace kvo.client.units;

/// <summary>A piece of equipment: its name, how many the player has, and what it does.</summary>
public sealed class cUnitEquipStatusView : Component
{
    [Template] cIconBase m_iconBase = null!;
    [Template] TextLabel m_nameText = null!;
    [Template] TextLabel m_possNumText = null!;
    [Template] cUnitEquipParamsView m_unitEquipParamsView = null!;

    public void Setup(cIconKeysDataEquip data)
    {
        // A record of its own, because the original one is marked as selected.
        m_iconBase.Setup(new cIconKeysDataEquip(data.IconType, data.EquipData));
        m_nameText.Text = data.EquipData.Name;
        m_possNumText.Text = cMessageExpand.GetText(eMessage.CROSS_COUNT, data.GetPossNum());
        m_unitEquipParamsView.Setup(data.EquipData);
    }
}

/// <summary>The values that a piece of equipment changes. Values that it doesn't change have no row.</summary>
public sealed class cUnitEquipParamsView : Component
{
    [Template] CostView m_hpText = null!;
    [Template] CostView m_attackText = null!;
    [Template] CostView m_defenseText = null!;
    [Template] CostView m_resistText = null!;
    [Template] CostView m_rangeText = null!;
    [Template] CostView m_attackSpeedText = null!;
    [Template] CostView m_attackIntervalText = null!;

    public void Setup(EquipmentData piece)
    {
        Show(m_hpText, piece.Life);
        Show(m_attackText, piece.Power);
        Show(m_defenseText, piece.Defense);
        Show(m_resistText, piece.MagicResist);
        Show(m_rangeText, piece.Range);
        Show(m_attackSpeedText, piece.AttackSpeed);
        Show(m_attackIntervalText, piece.AttackInterval);
    }

    static void Show(CostView row, int bonus)
    {
        row.Object.IsActive = bonus != 0;
        row.SetCost(bonus);
    }
}
