namespace kvo.battle;

/// <summary>Shows buffs that a fighter didn't have before.</summary>
public sealed partial class BuffParamData
{
    /// <summary>The direction of a change, which decides about its text.</summary>
    public enum ChangeType
    {
        None = 0,
        Plus = 1,
        Minus = 2,
        Fixed = 3,
        Max = 4,
    }

    // Each effect once, in the order of its arrival.
    readonly List<int> m_effectIds = new(4);
    readonly List<int> m_flyTextIndices = new(4);

    /// <summary>Shows the buffs that have arrived since the last call.</summary>
    public void Show(BattleObject on)
    {
        foreach (int effectId in m_effectIds)
            if (on.Battle.Setup.Tables.EffectInfoTable.GetDataFromEffectId(effectId) is { } row)
                on.Battle.Stage.Effect(row.id, on, on.GetPosition());
        foreach (int index in m_flyTextIndices)
            if (BuffTextData.Find(index) is { } text) on.Battle.Stage.BuffText(on, text);
        ForgetArrivals();
    }

    /// <summary>Called for invincible fighters, whose buffs aren't shown.</summary>
    public void ForgetArrivals()
    {
        m_effectIds.Clear();
        m_flyTextIndices.Clear();
    }

    void Announce(BuffParam buff, BuffData data)
    {
        if (buff.Params.EffectId > 0) AddOnce(m_effectIds, buff.Params.EffectId);
        if (buff.Params.FlyText <= 0) return;

        var change = data.Type == BuffType.Fixed ? ChangeType.Fixed : data.IsPlus ? ChangeType.Plus : ChangeType.Minus;
        AddOnce(m_flyTextIndices, BuffTextData.IndexOf(data.Target, change));
    }

    static void AddOnce(List<int> list, int value)
    {
        if (!list.Contains(value)) list.Add(value);
    }
}
