namespace kvo.battle;

/// <summary>
/// A gauge that fills with the damage of blows. When it is full, its owner is knocked down: stunned for a while and
/// easier to hurt, until it has suffered enough damage.
/// </summary>
public sealed class DownData
{
    readonly int m_removeDownDamage;
    readonly int m_downTime;
    readonly int m_downDefenseRate;
    readonly int m_downMagicResistRate;
    readonly BuffTalent m_addBlockBuff;
    readonly List<BuffBase> m_downBuffs = [];

    /// <summary>Null when the gauge was taken away.</summary>
    BattleObject? m_owner;
    int m_downDamageCounter;
    int m_moveDownCount;

    /// <param name="addDownPoint">The size of the gauge, in percent of the owner's life.</param>
    /// <param name="removeDownDamage">How much damage ends the state, in percent of the owner's life.</param>
    /// <param name="downTime">How many steps the owner is stunned.</param>
    /// <param name="downDefenseRate">By how many percent its defence is reduced meanwhile. The same goes for the next
    /// value.</param>
    public DownData(
        BattleObject owner, int addDownPoint, int removeDownDamage, int downTime, int downDefenseRate,
        int downMagicResistRate)
    {
        m_owner = owner;
        m_removeDownDamage = removeDownDamage * owner.MaxLife / 100;
        m_downTime = downTime;
        m_downDefenseRate = downDefenseRate;
        m_downMagicResistRate = downMagicResistRate;
        DownPoint.SetMaxPoint(addDownPoint * owner.MaxLife / 100);

        // These buffs report the damage of each blow to the gauge.
        m_addBlockBuff =
            new([Lend(TalentDefine.Type.BlockDownPoint), Lend(TalentDefine.Type.BlockDownDamage)], BuffBase.Permanent);
        owner.AddBuff(m_addBlockBuff);
    }

    /// <summary>The gauge.</summary>
    public PointManagementObject DownPoint { get; } = new();

    /// <summary>Whether the owner is down. That may outlast the stun, until it has suffered enough damage.</summary>
    public bool IsDown => m_downBuffs.Count > 0;

    public int GetDownPercent() => DownPoint.GetPercent();

    /// <summary>How many times the owner was knocked down.</summary>
    public int GetMoveDownCount() => m_moveDownCount;

    public void AddDownPoint(int points)
    {
        if (IsDown || m_owner is not { } owner) return;

        DownPoint.Plus(points);
        if (!DownPoint.IsMax) return;

        AddDownBuffs(owner);
        m_moveDownCount++;
    }

    public void AddDownDamage(int points)
    {
        if (!IsDown) return;

        m_downDamageCounter += points;
        if (m_downDamageCounter < m_removeDownDamage) return;

        RemoveDownBuffs();
        m_downDamageCounter = 0;
        DownPoint.SetPercent(0);
    }

    /// <summary>Takes the gauge away.</summary>
    public void Deallocate()
    {
        RemoveDownBuffs();
        m_owner?.RemoveBuff(m_addBlockBuff);
        m_owner = null;
    }

    void AddDownBuffs(BattleObject owner)
    {
        m_downBuffs.Add(eBuffType.Down.CreateBuff(null, m_downTime));
        m_downBuffs.Add(eBuffType.DefenseRateMinus.CreateBuff(Loss(m_downDefenseRate), BuffBase.Permanent));
        m_downBuffs.Add(eBuffType.MagicResistRateMinus.CreateBuff(Loss(m_downMagicResistRate), BuffBase.Permanent));
        foreach (var buff in m_downBuffs) owner.AddBuff(buff);
    }

    void RemoveDownBuffs()
    {
        foreach (var buff in m_downBuffs) m_owner?.RemoveBuff(buff);
        m_downBuffs.Clear();
    }

    /// <summary>
    /// Creates a lent talent. Only talents marked as lent act for the fighter to whom they are lent.
    /// </summary>
    static Talent Lend(TalentDefine.Type type) => new(
        new cAbilityTalent
        {
            talentId = (int)type,
            timing = (int)Trigger.Block,
            triggerData = [cAbilityTrigger.Create((int)eTalentCondType.GiveTalent, 1, null)],
        },
        maxParamRate: 0f);

    static BuffParamData.Params Loss(int percent) => new(BuffParamData.BuffTiming.Extra, percent, FlyText: 1);
}
