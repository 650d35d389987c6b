namespace kvo.battle;

/// <summary>The buffs of a fighter: what makes it stronger or weaker for a while.</summary>
public abstract partial class BattleObject
{
    /// <summary>
    /// Stops the fighter for a moment after a hit. Blows land all the time, so each fighter uses its own one again.
    /// </summary>
    readonly BuffBase m_hitStop = eBuffType.HitStop.CreateBuff(null, terminal: Clock.FramesPerSecond / 2);

    /// <summary>In the order in which they came.</summary>
    public List<BuffBase> BuffList { get; } = new(4);

    /// <summary>The sum of all buffs.</summary>
    public BuffParamData BuffParamData { get; } = new();

    /// <summary>The gauge that leads to the fighter being knocked down; null if it has none.</summary>
    public DownData? DownData { get; private set; }

    public void AddBuff(BuffBase buff) => BuffList.Add(buff);
    public void RemoveBuff(BuffBase buff) => BuffList.Remove(buff);

    /// <summary>Stops somebody who was hit while walking. Each further hit starts the time again.</summary>
    internal void StopForAMoment()
    {
        m_hitStop.Restart();
        if (!BuffList.Contains(m_hitStop)) AddBuff(m_hitStop);
    }

    /// <summary>Called before the buffs of a step are added up.</summary>
    public void ClearParamBuff()
    {
        BuffParamData.Clear();
        m_givenTalents.Clear();
    }

    /// <summary>Called after the buffs of a step were added up.</summary>
    public void UpdateParamBuff()
    {
        ActUpdateParamBuff();
        if (IsActingInvincible) BuffParamData.ForgetArrivals();
        else BuffParamData.Show(this);
    }

    /// <summary>Calculates the fighter's values again.</summary>
    protected virtual void ActUpdateParamBuff() { }

    /// <param name="addDownPoint">The size of the gauge, in percent of the fighter's life.</param>
    /// <param name="removeDownDamage">How much damage ends the state, in percent of the fighter's life.</param>
    /// <param name="downTime">How many steps the fighter is stunned.</param>
    public void SetDownData(
        int addDownPoint, int removeDownDamage, int downTime, int downDefenseRate, int downMagicResistRate) =>
        DownData = new(this, addDownPoint, removeDownDamage, downTime, downDefenseRate, downMagicResistRate);

    public void ClearDownData()
    {
        DownData?.Deallocate();
        DownData = null;
    }
}
