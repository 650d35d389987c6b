namespace kvo.battle;

/// <summary>
/// The rules of an attack: whom it can hit, how many, in which order and with what. It also holds the enemies that its
/// owner blocks.
/// </summary>
public sealed partial class AttackData
{
    /// <summary>The number of targets that stands for everybody.</summary>
    public const int TargetAll = -1;

    public const int DirectAttack = 1, MissileAttack = 2;

    readonly BattleObject m_attacker;

    /// <summary>The effect that a blow without a missile shows on its target.</summary>
    readonly cEffectData? m_effect;

    int m_missileId;
    cMissileData? m_missile;
    int m_critical;
    int m_multiShotNum;

    /// <param name="data">Null for an attack whose values are all set afterwards.</param>
    public AttackData(BattleObject attacker, CharacterDataBase? data)
    {
        m_attacker = attacker;
        if (data is null) return;

        AttackerGroup = data.ObjectType;
        BlockNum = data.BlockNum;
        SortConfigIndex = (int)data.SortConfig;
        m_effect = attacker.Battle.Setup.Tables.EffectInfoTable.GetData(data.Effect);
        TakeFrom(data);
    }

    public eBattleObjectType AttackerGroup { get; private set; }
    public eEngageType TargetType { get; private set; }
    public eDamageCalcType HitType { get; private set; }
    public int TargetNum { get; private set; }
    public int BlockNum { get; private set; }
    public int SortConfigIndex { get; private set; }

    /// <summary>How far healing can exceed the maximum of life.</summary>
    public int HealingLimit { get; private set; }

    /// <summary><see cref="DirectAttack"/> or <see cref="MissileAttack"/>.</summary>
    public int AttackType => m_missileId == 0 ? DirectAttack : MissileAttack;

    /// <summary>Targets that fulfil it come first, if the attack's order asks for that.</summary>
    public InvokingCondition? HateInvokingCondition { get; private set; }

    public void SetAttackerGroup(eBattleObjectType group) => AttackerGroup = group;
    public void SetTargetType(eEngageType type) => TargetType = type;
    public void SetHitType(eDamageCalcType type) => HitType = type;
    public void SetTargetNum(int count) => TargetNum = count;
    public void SetBlockNum(int count) => BlockNum = count;
    public void SetSortConfig(int id) => SortConfigIndex = id;
    public void SetHealingLimit(int limit) => HealingLimit = limit;
    public void SetHateInvokingCondition(InvokingCondition? condition) => HateInvokingCondition = condition;

    /// <summary>Sets the missile; 0 for blows without one.</summary>
    public void SetMissileId(int id)
    {
        if (id == m_missileId) return;

        m_missileId = id;
        m_missile = m_attacker.Battle.Setup.Tables.MissileInfoTable.GetData(id);
    }

    /// <summary>Sets the strength of critical blows. The highest value counts.</summary>
    public void SetCritical(int percent) => m_critical = Math.Max(m_critical, percent);

    /// <summary>
    /// Sets the number of targets. The highest value counts, and <see cref="TargetAll"/> is the highest.
    /// </summary>
    public void SetMultiShotNum(int count)
    {
        if (count == TargetAll || count > m_multiShotNum) m_multiShotNum = count;
    }

    /// <summary>A copy with its own lists, which have the same content at first.</summary>
    public AttackData Clone()
    {
        var copy = (AttackData)MemberwiseClone();
        copy.m_blockList = [.. m_blockList];
        copy.m_lockBlockList = [.. m_lockBlockList];
        copy.m_lockTargetList = [.. m_lockTargetList];
        return copy;
    }

    /// <summary>Restores the values from the owner's record, without the changes of talents.</summary>
    public void Reset()
    {
        TakeFrom(m_attacker.Data);
        HealingLimit = 0;
        m_multiShotNum = 0;
        m_critical = 0;
        SetPenetration(0, false);
    }

    void TakeFrom(CharacterDataBase data)
    {
        TargetType = data.TargetType;
        TargetNum = data.TargetNum;
        HitType = data.HitType;
        SetMissileId(data.MissileIndex);
    }
}
