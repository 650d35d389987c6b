namespace kvo.battle;

public sealed partial class BuffParamData
{
    /// <summary>The values that buffs can change.</summary>
    public enum BuffTarget
    {
        None = -1,
        Life = 0,
        Power = 1,
        Defense = 2,
        MagicDefense = 3,
        MoveSpeed = 4,
        AttackSpeed = 5,
        AttackInterval = 6,
        AttackRange = 7,
        AttackCount = 8,
        BlockNum = 9,
        TargetNum = 10,
        HealingLimit = 11,
        Hate = 12,
        FarHate = 13,
        SummonCost = 14,
        MoveCost = 15,
        RegenerationPoint = 16,
        Missile = 17,
        RangeShape = 18,
        TargetType = 19,
        HitType = 20,
        SkillFirstWaitRate = 21,
        NeedBlockNum = 22,
        AdditionalSummonType = 23,
        StunResistance = 24,
        PetrifactionResistance = 25,
        PoisonResistance = 26,
        BlowOffResistance = 27,
        KnockBackResistance = 28,
        StunTerminalResistance = 29,
        PetrifactionTerminalResistance = 30,
        PoisonDamageResistance = 31,
        BaseStatusResistance = 32,
        MoveSpeedResistance = 33,
        AttackSpeedResistance = 34,
        AttackIntervalResistance = 35,
        PoisonDamage = 36,
        KnockBackSpeed = 37,
        Max = 38,
    }

    /// <summary>
    /// The source of a buff. Percentages of different sources are multiplied, those of the same one are added.
    /// </summary>
    public enum BuffTiming
    {
        None = -1,
        Normal = 0,
        Map = 1,
        Prayer = 2,
        Extra = 3,
        Status = 4,
        Max = 5,
    }

    public enum BuffType
    {
        None = -1,

        /// <summary>A percentage.</summary>
        Rate = 0,
        Actual = 1,

        /// <summary>Replaces the value.</summary>
        Fixed = 2,
        Max = 3,
    }

    /// <summary>The strength of a buff, and how it is shown.</summary>
    /// <param name="Param">In percent for buffs of the type Rate.</param>
    /// <param name="ReferenceParam">The parameter of the reference; see <see cref="ReferenceType"/>.</param>
    /// <param name="EffectId">The effect when it reaches somebody; 0 for none.</param>
    /// <param name="FlyText">Above 0, its text is shown as well.</param>
    public readonly record struct Params(
        BuffTiming Timing, int Param, ReferenceType ReferenceType = ReferenceType.None, int ReferenceParam = 0,
        int EffectId = 0, int FlyText = 0);
}
