/*
 * Turns a kind of buff into a buff object by means of two fixed tables, one for changes of values
 * and one for conditions. CreateBuff compares the kind with ParamBuffMax: above it, the kind is
 * looked up in StatusRows and only the terminal is passed along; otherwise it is looked up in Rows
 * and becomes a BuffParam, whose owner is null unless it is a Character. Missing parameters become
 * the default ones, which mean Normal timing, strength 0 and no reference. Both tables are filled
 * when the class is initialized and only read afterwards.
 */
using BuffTarget = kvo.battle.BuffParamData.BuffTarget;
using BuffType = kvo.battle.BuffParamData.BuffType;

namespace kvo.battle;

/// <summary>The effect of each kind of buff. Kinds without a row do nothing.</summary>
public static class cBuffTypeExpand
{
    /// <summary>
    /// IsPlus is the direction of a change, not whether it helps: PlusRate on AttackInterval is
    /// harmful, since BuffParamData.IsOppositeBuffTarget reverses the meaning there. The strengths
    /// of both minus kinds are positive numbers that BuffParamData subtracts. For Fixed, IsPlus
    /// doesn't choose a sum and matters only for the check of complete resistance in SetParamBuff.
    /// These fields have to stay above Rows: static initializers run from top to bottom, so below
    /// it each row would be built from a default tuple, (false, Rate).
    /// </summary>
    static readonly (bool IsPlus, BuffType Type)
        PlusRate = (true, BuffType.Rate), MinusRate = (false, BuffType.Rate),
        Plus = (true, BuffType.Actual), Minus = (false, BuffType.Actual), Fixed = (true, BuffType.Fixed);

    /// <summary>
    /// Each From call covers a run of consecutive eBuffType members, and the order of its kinds has
    /// to match the order of those members. LifeRatePlus + 0 gets PlusRate, + 1 MinusRate, + 2
    /// Plus, + 3 Minus and + 4 Fixed. The order isn't the same everywhere: RegenerateRate has Plus
    /// before MinusRate. A member inserted into the middle of a run shifts the meaning of those
    /// after it. If two runs overlap, the Dictionary constructor throws on the duplicate key, and
    /// the class can't be used at all.
    /// </summary>
    static readonly Dictionary<eBuffType, BuffData> Rows = new(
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

        // This works in the opposite direction of its name, because the content was written for it.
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
        .. From(
            eBuffType.PetrifactionTerminalResistanceActualPlus, BuffTarget.PetrifactionTerminalResistance, Plus, Minus),
        .. From(eBuffType.PoisonDamageResistanceActualPlus, BuffTarget.PoisonDamageResistance, Plus, Minus),
        .. From(eBuffType.BaseStatusResistanceActualPlus, BuffTarget.BaseStatusResistance, Plus, Minus),
        .. From(eBuffType.MoveSpeedResistanceActualPlus, BuffTarget.MoveSpeedResistance, Plus, Minus),
        .. From(eBuffType.AttackSpeedResistanceActualPlus, BuffTarget.AttackSpeedResistance, Plus, Minus),
        .. From(eBuffType.AttackIntervalResistanceActualPlus, BuffTarget.AttackIntervalResistance, Plus, Minus),
        .. From(eBuffType.PoisonDamage, BuffTarget.PoisonDamage, Fixed),
        .. From(eBuffType.KnockBackSpeed, BuffTarget.KnockBackSpeed, Fixed),
    ]);

    /// <summary>
    /// The rows of conditions. Throwing somebody off the field isn't among them, because it happens at once.
    /// </summary>
    static readonly Dictionary<eBuffType, StatusBuffData> StatusRows = new()
    {
        [eBuffType.Paralyze] = new(CharacterStatus.Type.Paralyze),
        [eBuffType.TimeStop] = new(CharacterStatus.Type.TimeStop),
        [eBuffType.Flight] = new(CharacterStatus.Type.Flight),
        [eBuffType.Covert] = new(CharacterStatus.Type.Covert),
        [eBuffType.Incite] = new(CharacterStatus.Type.Incite),
        [eBuffType.HitStop] = new(CharacterStatus.Type.HitStop),
        [eBuffType.Bind] = new(CharacterStatus.Type.Bind),
        [eBuffType.Confuse] = new(CharacterStatus.Type.Confuse),
        [eBuffType.Charm] = new(CharacterStatus.Type.Charm),
        [eBuffType.SkillSealed] = new(CharacterStatus.Type.SkillSealed),
        [eBuffType.Down] = new(CharacterStatus.Type.Down),
        [eBuffType.Stun] = new(CharacterStatus.Type.Stun),
        [eBuffType.Petrifaction] = new(CharacterStatus.Type.Petrifaction),
        [eBuffType.SpiderNet] = new(CharacterStatus.Type.SpiderNet),
        [eBuffType.Poison] = new(CharacterStatus.Type.Poison),
        [eBuffType.KnockBack] = new(CharacterStatus.Type.KnockBack),
        [eBuffType.Entanglement] = new(CharacterStatus.Type.Entanglement),
        [eBuffType.HealBan] = new(CharacterStatus.Type.HealBan),
        [eBuffType.EnchantBan] = new(CharacterStatus.Type.EnchantBan),
        [eBuffType.StunInvalid] = new(CharacterStatus.Type.Stun, IsInvalid: true),
        [eBuffType.PetrifactionInvalid] = new(CharacterStatus.Type.Petrifaction, IsInvalid: true),
        [eBuffType.SpiderNetInvalid] = new(CharacterStatus.Type.SpiderNet, IsInvalid: true),
        [eBuffType.PoisonInvalid] = new(CharacterStatus.Type.Poison, IsInvalid: true),
        [eBuffType.BlowOffInvalid] = new(CharacterStatus.Type.BlowOff, IsInvalid: true),
        [eBuffType.KnockBackInvalid] = new(CharacterStatus.Type.KnockBack, IsInvalid: true),
        [eBuffType.EntanglementInvalid] = new(CharacterStatus.Type.Entanglement, IsInvalid: true),
    };

    /// <summary>
    /// A kind without a row gives null instead of an exception. CreateBuff passes that on to the
    /// BuffParam, and BuffParamData.SetParamBuff leaves out a buff whose BuffData is null, so such
    /// a kind changes no value.
    /// </summary>
    public static BuffData? GetBuffData(this eBuffType buffType) => Rows.GetValueOrDefault(buffType);
    /// <summary>
    /// A condition and the immunity to it are separate kinds that share one CharacterStatus.Type:
    /// Stun and StunInvalid both lead to Type.Stun and differ only in IsInvalid. BlowOff has only
    /// the row for its immunity. A row here isn't enough for CreateBuff, which chooses by number:
    /// the kind also has to be greater than ParamBuffMax, or it is looked up in Rows instead.
    /// </summary>
    public static StatusBuffData? GetStatusBuffData(this eBuffType buffType) => StatusRows.GetValueOrDefault(buffType);

    /// <summary>Creates a buff for a value or a condition. A kind without a row does nothing.</summary>
    /// <param name="buffParams">Not needed for conditions.</param>
    /// <param name="terminal">The number of steps, or a constant of <see cref="BuffBase"/>.</param>
    /// <param name="statusType">The condition to which a change of a value belongs: both end together.</param>
    public static BuffBase CreateBuff(
        this eBuffType buffType, BuffParamData.Params? buffParams, int terminal, BattleObject? owner = null,
        CharacterStatus.Type statusType = CharacterStatus.Type.None) => buffType > eBuffType.ParamBuffMax
        ? new BuffCharacterStatus(buffType.GetStatusBuffData(), terminal)
        : new BuffParam(buffType.GetBuffData(), buffParams ?? default, terminal, owner as Character, statusType);

    /// <summary>Creates the rows for kinds that follow each other in the enumeration.</summary>
    static IEnumerable<KeyValuePair<eBuffType, BuffData>> From(
        eBuffType first, BuffTarget target, params (bool IsPlus, BuffType Type)[] kinds) =>
        kinds.Select((kind, i) => KeyValuePair.Create(first + i, new BuffData(kind.IsPlus, target, kind.Type)));
}
