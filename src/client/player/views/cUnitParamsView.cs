namespace kvo.client.player;

/// <summary>The values of a unit in numbers.</summary>
public sealed class cUnitParamsView : Component
{
    public const string NULL_TEXT = "ーーー";

    [Template] TextLabel? m_hp = null;
    [Template] TextLabel? m_blockNum = null;
    [Template] TextLabel? m_atk = null;
    [Template] TextLabel? m_range = null;
    [Template] TextLabel? m_def = null;
    [Template] TextLabel? m_attackSpeed = null;
    [Template] TextLabel? m_resist = null;
    [Template] TextLabel? m_cost = null;

    /// <summary>Shows a unit's values, and a dash for each of them when there is no unit.</summary>
    public void Setup(PlayerData? playerData)
    {
        Show(m_hp, playerData?.Life);
        Show(m_atk, playerData?.Power);
        Show(m_def, playerData?.Defense);
        Show(m_resist, playerData?.MagicDefense);
        Show(m_range, playerData?.drawRange);
        Show(m_attackSpeed, playerData?.AttackSpeed);
        Show(m_blockNum, playerData?.BlockNum);
        Show(m_cost, playerData?.Cost);
    }

    static void Show(TextLabel? label, int? value)
    {
        if (value is { } number) cTextUtl.SetText(label, number);
        else label?.Text = NULL_TEXT;
    }
}
