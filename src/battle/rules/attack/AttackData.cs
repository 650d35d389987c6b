namespace kvo.battle;

/// <summary>Whom an attack may hit, how many, in which order and with what; and whom its owner holds up.</summary>
public sealed partial class AttackData
{
    /// <summary>As a number of targets: everybody.</summary>
    public const int TargetAll = -1;

    public const int DirectAttack = 1, MissileAttack = 2;

    readonly BattleObject m_attacker;

    /// <param name="data">Null for an attack that is told everything by the setters.</param>
    public AttackData(BattleObject attacker, CharacterDataBase? data) => m_attacker = attacker;

    public BattleObject Attacker => m_attacker;
    public eBattleObjectType AttackerGroup { get; private set; }
    public eEngageType TargetType { get; private set; }
    public eDamageCalcType HitType { get; private set; }
    public int TargetNum { get; private set; }
    public int BlockNum { get; private set; }
    public int SortConfigIndex { get; private set; }

    /// <summary>Healing may go so far above the maximum of life.</summary>
    public int HealingLimit { get; private set; }

    /// <summary><see cref="DirectAttack"/> or <see cref="MissileAttack"/>.</summary>
    public int AttackType => throw new NotImplementedException();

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
    public void SetMissileId(int id) => throw new NotImplementedException();

    /// <summary>The highest one counts.</summary>
    public void SetCritical(int percent) => throw new NotImplementedException();

    /// <summary>The highest one counts; <see cref="TargetAll"/> is the highest of all.</summary>
    public void SetMultiShotNum(int count) => throw new NotImplementedException();

    /// <param name="range">Percent of the way to the first target; 0 for none.</param>
    /// <param name="isAllTarget">Also whom it couldn't aim at.</param>
    public void SetPenetration(int range, bool isAllTarget) => throw new NotImplementedException();

    /// <summary>A copy with lists of its own that begin as these do.</summary>
    public AttackData Clone() => throw new NotImplementedException();

    /// <summary>Back to what its owner's record says.</summary>
    public void Reset() => throw new NotImplementedException();
}
