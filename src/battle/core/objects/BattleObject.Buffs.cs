namespace kvo.battle;

/// <summary>What makes him stronger or weaker for a while.</summary>
public abstract partial class BattleObject
{
    /// <summary>In the order in which they came.</summary>
    public List<BuffBase> BuffList { get; } = [];

    /// <summary>What all buffs together make of his values.</summary>
    public BuffParamData BuffParamData { get; } = new();

    public void AddBuff(BuffBase buff) => throw new NotImplementedException();
    public void RemoveBuff(BuffBase buff) => throw new NotImplementedException();

    /// <summary>Before the buffs of a step are added up.</summary>
    public void ClearParamBuff() => throw new NotImplementedException();

    /// <summary>After the buffs of a step were added up.</summary>
    public void UpdateParamBuff() => throw new NotImplementedException();

    /// <summary>Works out his values anew.</summary>
    protected virtual void ActUpdateParamBuff() { }

    public DownData? DownData { get; private set; }
    public void SetDownData(int addDownPoint, int removeDownDamage, int downTime, int downDefenseRate, int downMagicResistRate) => throw new NotImplementedException();
    public void ClearDownData() => throw new NotImplementedException();
}
