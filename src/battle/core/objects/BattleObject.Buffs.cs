namespace kvo.battle;

/// <summary>What makes him stronger or weaker for a while.</summary>
public abstract partial class BattleObject
{
    /// <summary>In the order in which they came.</summary>
    public List<BuffBase> BuffList { get; } = new(4);

    /// <summary>What all buffs together make of his values.</summary>
    public BuffParamData BuffParamData { get; } = new();

    [field: NotState]
    internal BuffReach BuffReach { get; } = new();

    /// <summary>The gauge that brings him down, if somebody gave him one.</summary>
    public DownData? DownData { get; private set; }

    public void AddBuff(BuffBase buff) => BuffList.Add(buff);
    public void RemoveBuff(BuffBase buff) => BuffList.Remove(buff);

    /// <summary>Before the buffs of a step are added up.</summary>
    public void ClearParamBuff()
    {
        BuffParamData.Clear();
        m_givenTalents.Clear();
    }

    /// <summary>After the buffs of a step were added up.</summary>
    public void UpdateParamBuff()
    {
        ActUpdateParamBuff();
        if (IsActingInvincible) BuffParamData.ForgetArrivals();
        else BuffParamData.Show(this);
    }

    /// <summary>Works out his values anew.</summary>
    protected virtual void ActUpdateParamBuff() { }

    /// <param name="addDownPoint">The size of the gauge, in percent of his life.</param>
    /// <param name="removeDownDamage">What ends it, in the same way.</param>
    /// <param name="downTime">Steps.</param>
    public void SetDownData(
        int addDownPoint, int removeDownDamage, int downTime, int downDefenseRate, int downMagicResistRate) =>
        DownData = new(this, addDownPoint, removeDownDamage, downTime, downDefenseRate, downMagicResistRate);

    public void ClearDownData() => DownData?.Deallocate();
}
