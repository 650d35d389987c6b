/*
 * Checks how BuffParamData combines buffs into one value and how resistance weakens them. The
 * cases write buffs as text, which Collect parses and adds in the given order to a new
 * BuffParamData; CalcParamNum then applies them to a base value. Resistance can enter at either
 * stage, while collecting or while calculating, and both are tested.
 */
using static kvo.battle.BuffParamData;
using Resistance = kvo.battle.CharacterStatusResistance.Type;

namespace kvo.battle.tests;

/// <summary>The calculation of buffs, in whole numbers.</summary>
public sealed class BuffTests
{
    /// <summary>
    /// Rates of the same kind are added: 20 + 50 turns 1000 into 1700. Across kinds the product is
    /// cut down to whole percents: 133 × 133 / 100 = 176, and 999 × 176 / 100 = 1758. Amounts come
    /// after rates, as in 1000 × 20 / 100 + 5 = 205, and a fixed value overrides the rates. Results
    /// stop at 0 below, and the stun resistance at 100 above.
    /// </summary>
    [Theory]
    [InlineData(BuffTarget.Power, 1000, 1700, "PowerRatePlus 20, PowerRatePlus 50")]
    // only the strongest counts
    [InlineData(BuffTarget.MoveSpeed, 1000, 1500, "MoveSpeedRatePlus 20, MoveSpeedRatePlus 50")]
    // buffs of different kinds are multiplied
    [InlineData(BuffTarget.Power, 1000, 1430, "PowerRatePlus 30, PowerRatePlus 10 Map")]
    // the result of each kind is rounded to whole percents
    [InlineData(BuffTarget.Power, 999, 1758, "PowerRatePlus 33, PowerRatePlus 33 Map")]
    [InlineData(BuffTarget.Power, 1000, 205, "PowerRateMinus 80, PowerActualPlus 5")]
    // more than a hundredth of the largest number
    [InlineData(BuffTarget.Life, 30_000_000, 33_000_000, "LifeRatePlus 10")]
    [InlineData(BuffTarget.Power, 3, 0, "PowerActualMinus 5")]
    [InlineData(BuffTarget.Power, 1000, 20, "PowerFixed 30, PowerFixed 20, PowerRatePlus 50")]      // the last one
    [InlineData(BuffTarget.Power, 1000, 7, "PowerFixed 30 Map, PowerFixed 7")]
    [InlineData(BuffTarget.PoisonDamage, 0, 30, "PoisonDamage 30, PoisonDamage 10")]
    // -1 means that there is none
    [InlineData(BuffTarget.Life, -1, -1, "LifeActualPlus 50")]
    [InlineData(BuffTarget.Hate, -1, 49, "HateActualPlus 50")]
    [InlineData(BuffTarget.StunResistance, 60, 100, "StunResistanceActualPlus 70")]
    // this buff has the opposite direction of its name
    [InlineData(BuffTarget.HealingLimit, 0, 5, "HealingLimitActualMinus 5")]
    [InlineData(BuffTarget.Power, 1000, 1000, "PowerRatePlus 50 Status")]
    [InlineData(BuffTarget.Max, 1000, 0, "")]
    [InlineData(BuffTarget.None, 1000, 0, "")]
    public void Buffs_change_a_value(BuffTarget target, int value, int expected, string buffs) =>
        Assert.Equal(expected, Collect(buffs).CalcParamNum(value, target));

    /// <summary>
    /// A resistance of 40 leaves 60 percent of a harmful change: -50 becomes -30, so 1000 falls to
    /// 700 instead of 500. For the interval the harmful direction is up, so there +50 becomes +30.
    /// </summary>
    [Theory]
    [InlineData(BuffTarget.Defense, Resistance.BaseStatus, 40, 700, "DefenseRateMinus 50")]
    [InlineData(BuffTarget.Defense, Resistance.BaseStatus, 40, 1500, "DefenseRatePlus 50")]
    // for this value, more is worse
    [InlineData(BuffTarget.AttackInterval, Resistance.AttackInterval, 40, 1300, "AttackIntervalRatePlus 50")]
    [InlineData(BuffTarget.AttackInterval, Resistance.AttackInterval, 40, 500, "AttackIntervalRateMinus 50")]
    public void Resistance_weakens_only_harmful_buffs(
        BuffTarget target, Resistance type, int percent, int expected, string buffs)
    {
        var resistance = new CharacterStatusResistance();
        resistance.Set(type, percent);
        // Here the buffs are collected at full strength, and resistance comes in only with the
        // calculation.
        Assert.Equal(expected, Collect(buffs).CalcParamNum(1000, target, resistance, type));
    }

    [Theory]
    [InlineData("DefenseRateMinus 50", BuffTarget.Defense, 1000)]
    [InlineData("DefenseRatePlus 50", BuffTarget.Defense, 1500)]
    [InlineData("AttackIntervalRatePlus 50", BuffTarget.AttackInterval, 1000)]
    [InlineData("AttackIntervalRateMinus 50", BuffTarget.AttackInterval, 500)]
    public void Full_resistance_cancels_harmful_buffs(string buffs, BuffTarget target, int expected)
    {
        var resistance = new CharacterStatusResistance();
        // Both types are set because a buff is weakened only by the type that belongs to its
        // value, and the cases cover both values.
        resistance.Set(Resistance.BaseStatus, 100);
        resistance.Set(Resistance.AttackInterval, 100);
        // This time resistance acts while the buffs are collected, so the calculation needs no
        // further arguments.
        Assert.Equal(expected, Collect(buffs, resistance).CalcParamNum(1000, target));
    }

    [Fact]
    public void Buffs_of_ailments_count_only_when_they_are_asked_for()
    {
        // With ailments included, the strongest slowdown counts alone: 1000 falls to 500, not to
        // 1000 × 0.7 × 0.5 = 350.
        var buffs = Collect("MoveSpeedRateMinus 30, MoveSpeedRateMinus 50 Status, PowerFixed 5");
        Assert.Equal(
            (700, 500), (
                buffs.CalcParamNum(1000, BuffTarget.MoveSpeed),
                buffs.CalcParamNum(1000, BuffTarget.MoveSpeed, useStatus: true)));

        // Clearing also removes the fixed value, or the power would still be 5.
        buffs.Clear();
        Assert.Equal(
            (1000, 1000), (buffs.CalcParamNum(1000, BuffTarget.MoveSpeed), buffs.CalcParamNum(1000, BuffTarget.Power)));
    }

    /// <summary>
    /// A buff is written as its type, its amount and, if it isn't Normal, its timing, for example
    /// "PowerRatePlus 10 Map". The order is kept, since the last of several fixed values wins. An
    /// empty text gives no buffs, and a misspelt name makes Enum.Parse throw.
    /// </summary>
    static BuffParamData Collect(string buffs, CharacterStatusResistance? resistance = null)
    {
        var collected = new BuffParamData();
        foreach (string buff in buffs.Split(", ", StringSplitOptions.RemoveEmptyEntries))
        {
            string[] words = buff.Split(' ');
            var timing = words.Length > 2 ? Enum.Parse<BuffTiming>(words[2]) : BuffTiming.Normal;
            collected.SetParamBuff(
                new BuffParam(Enum.Parse<eBuffType>(words[0]).GetBuffData()!, timing, int.Parse(words[1])), resistance);
        }
        return collected;
    }
}
