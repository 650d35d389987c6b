namespace kvo.battle;

/// <summary>Whom an attack may hit, how many, in which order and with what; and whom its owner holds up.</summary>
public sealed partial class AttackData
{
    /// <summary>As a number of targets: everybody.</summary>
    public const int TargetAll = -1;

    public const int DirectAttack = 1, MissileAttack = 2;

    readonly BattleObject m_attacker;

    /// <summary>What a blow without a missile shows on whom it hits.</summary>
    readonly cEffectData? m_effect;

    int m_missileId;
    cMissileData? m_missile;
    int m_critical;
    int m_multiShotNum;

    /// <param name="data">Null for an attack that is told everything by the setters.</param>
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

    /// <summary>Healing may go so far above the maximum of life.</summary>
    public int HealingLimit { get; private set; }

    /// <summary><see cref="DirectAttack"/> or <see cref="MissileAttack"/>.</summary>
    public int AttackType => m_missileId == 0 ? DirectAttack : MissileAttack;

    /// <summary>Whoever fulfils it comes first in an order that asks for it.</summary>
    public InvokingCondition? HateInvokingCondition { get; private set; }

    public void SetAttackerGroup(eBattleObjectType group) => AttackerGroup = group;
    public void SetTargetType(eEngageType type) => TargetType = type;
    public void SetHitType(eDamageCalcType type) => HitType = type;
    public void SetTargetNum(int count) => TargetNum = count;
    public void SetBlockNum(int count) => BlockNum = count;
    public void SetSortConfig(int id) => SortConfigIndex = id;
    public void SetHealingLimit(int limit) => HealingLimit = limit;
    public void SetHateInvokingCondition(InvokingCondition? condition) => HateInvokingCondition = condition;

    /// <summary>0 for blows without a missile.</summary>
    public void SetMissileId(int id)
    {
        if (id == m_missileId) return;

        m_missileId = id;
        m_missile = m_attacker.Battle.Setup.Tables.MissileInfoTable.GetData(id);
    }

    /// <summary>The highest one counts.</summary>
    public void SetCritical(int percent) => m_critical = Math.Max(m_critical, percent);

    /// <summary>The highest one counts; <see cref="TargetAll"/> is the highest of all.</summary>
    public void SetMultiShotNum(int count)
    {
        if (count == TargetAll || count > m_multiShotNum) m_multiShotNum = count;
    }

    /// <summary>A copy with lists of its own, which begin as these do.</summary>
    public AttackData Clone()
    {
        var copy = (AttackData)MemberwiseClone();
        copy.m_blockList = [.. m_blockList];
        copy.m_lockBlockList = [.. m_lockBlockList];
        copy.m_lockTargetList = [.. m_lockTargetList];
        return copy;
    }

    /// <summary>Back to what its owner's record says, as if no talent had changed it.</summary>
    public void Reset()
    {
        TakeFrom(m_attacker.Data);
        HealingLimit = 0;
        m_multiShotNum = 0;
        m_critical = 0;
        SetPenetration(0, false);

        // His buffs have their say again.
        m_attacker.BuffReach.Forget();
    }

    void TakeFrom(CharacterDataBase data)
    {
        TargetType = data.TargetType;
        TargetNum = data.TargetNum;
        HitType = data.HitType;
        SetMissileId(data.MissileIndex);
    }
}
