using BuffTarget = kvo.battle.BuffParamData.BuffTarget;
using BuffType = kvo.battle.BuffParamData.BuffType;

namespace kvo.battle;

/// <summary>What each kind of buff does. Kinds without a row do nothing.</summary>
public static class cBuffTypeExpand
{
    static readonly (bool IsPlus, BuffType Type)
        PlusRate = (true, BuffType.Rate), MinusRate = (false, BuffType.Rate),
        Plus = (true, BuffType.Actual), Minus = (false, BuffType.Actual), Fixed = (true, BuffType.Fixed);

    static readonly Dictionary<eBuffType, BuffData> Rows = new((IEnumerable<KeyValuePair<eBuffType, BuffData>>)
    [
        .. From(eBuffType.LifeRatePlus, BuffTarget.Life, PlusRate, MinusRate, Plus, Minus, Fixed),
        .. From(eBuffType.PowerRatePlus, BuffTarget.Power, PlusRate, MinusRate, Plus, Minus, Fixed),
        .. From(eBuffType.DefenseRatePlus, BuffTarget.Defense, PlusRate, MinusRate, Plus, Minus, Fixed),
        .. From(eBuffType.MagicResistRatePlus, BuffTarget.MagicDefense, PlusRate, MinusRate, Plus, Minus, Fixed),
        .. From(eBuffType.MoveSpeedRatePlus, BuffTarget.MoveSpeed, PlusRate, MinusRate, Plus, Minus, Fixed),
        .. From(eBuffType.AttackSpeedRatePlus, BuffTarget.AttackSpeed, PlusRate, MinusRate, Plus, Minus, Fixed),
        .. From(eBuffType.AttackIntervalRatePlus, BuffTarget.AttackInterval, PlusRate, MinusRate, Plus, Minus, Fixed),
        .. From(eBuffType.AttackRangeRatePlus, BuffTarget.AttackRange, PlusRate, MinusRate, Plus, Minus, Fixed),
        .. From(eBuffType.AttackCountActualPlus, BuffTarget.AttackCount, Plus, Minus, Fixed),
        .. From(eBuffType.BlockNumActualPlus, BuffTarget.BlockNum, Plus, Minus, Fixed),
        .. From(eBuffType.TargetCountActualPlus, BuffTarget.TargetNum, Plus, Minus, Fixed),

        // The other way round than its name: the content is written for it.
        .. From(eBuffType.HealingLimitActualPlus, BuffTarget.HealingLimit, Minus, Plus, Fixed),
        .. From(eBuffType.HateActualPlus, BuffTarget.Hate, Plus, Minus, Fixed),
        .. From(eBuffType.FarHateActualPlus, BuffTarget.FarHate, Plus, Minus, Fixed),
        .. From(eBuffType.SummonCostActualPlus, BuffTarget.SummonCost, Plus, Minus),
        .. From(eBuffType.MoveCostActualPlus, BuffTarget.MoveCost, Plus, Minus),
        .. From(eBuffType.RegenerateRate, BuffTarget.RegenerationPoint, PlusRate, Plus, MinusRate, Minus),
        .. From(eBuffType.MissileFixed, BuffTarget.Missile, Fixed),
        .. From(eBuffType.RangeShapeFixed, BuffTarget.RangeShape, Fixed),
        .. From(eBuffType.TargetTypeFixed, BuffTarget.TargetType, Fixed),
        .. From(eBuffType.HitTypeFixed, BuffTarget.HitType, Fixed),
        .. From(eBuffType.SkillFirstWaitRateRatePlus, BuffTarget.SkillFirstWaitRate, PlusRate, MinusRate),
        .. From(eBuffType.NeedBlockFixed, BuffTarget.NeedBlockNum, Fixed),
        .. From(eBuffType.AdditionalSummonTypeFixed, BuffTarget.AdditionalSummonType, Fixed),
        .. From(eBuffType.StunResistanceActualPlus, BuffTarget.StunResistance, Plus, Minus),
        .. From(eBuffType.PetrifactionResistanceActualPlus, BuffTarget.PetrifactionResistance, Plus, Minus),
        .. From(eBuffType.PoisonResistanceActualPlus, BuffTarget.PoisonResistance, Plus, Minus),
        .. From(eBuffType.BlowOffResistanceActualPlus, BuffTarget.BlowOffResistance, Plus, Minus),
        .. From(eBuffType.KnockBackResistanceActualPlus, BuffTarget.KnockBackResistance, Plus, Minus),
        .. From(eBuffType.StunTerminalResistanceActualPlus, BuffTarget.StunTerminalResistance, Plus, Minus),
        .. From(eBuffType.PetrifactionTerminalResistanceActualPlus, BuffTarget.PetrifactionTerminalResistance, Plus, Minus),
        .. From(eBuffType.PoisonDamageResistanceActualPlus, BuffTarget.PoisonDamageResistance, Plus, Minus),
        .. From(eBuffType.BaseStatusResistanceActualPlus, BuffTarget.BaseStatusResistance, Plus, Minus),
        .. From(eBuffType.MoveSpeedResistanceActualPlus, BuffTarget.MoveSpeedResistance, Plus, Minus),
        .. From(eBuffType.AttackSpeedResistanceActualPlus, BuffTarget.AttackSpeedResistance, Plus, Minus),
        .. From(eBuffType.AttackIntervalResistanceActualPlus, BuffTarget.AttackIntervalResistance, Plus, Minus),
        .. From(eBuffType.PoisonDamage, BuffTarget.PoisonDamage, Fixed),
        .. From(eBuffType.KnockBackSpeed, BuffTarget.KnockBackSpeed, Fixed),
    ]);

    public static BuffData? GetBuffData(this eBuffType buffType) => Rows.GetValueOrDefault(buffType);

    /// <summary>Kinds that follow each other in the enumeration.</summary>
    static IEnumerable<KeyValuePair<eBuffType, BuffData>> From(eBuffType first, BuffTarget target, params (bool IsPlus, BuffType Type)[] kinds) =>
        kinds.Select((kind, i) => KeyValuePair.Create(first + i, new BuffData(kind.IsPlus, target, kind.Type)));
}
