namespace kvo.battle;

/// <summary>Buffs whose value depends on something that their giver has or has done.</summary>
public sealed partial class BuffParamData
{
    /// <summary>The value on which a buff's strength depends.</summary>
    public enum ReferenceType
    {
        None = 0,
        Life = 1,
        Power = 2,
        Defense = 3,
        CurrentLife = 11,
        CurrentPower = 12,
        CurrentDefense = 13,
        ExistenceTime = 100,
        GivenDamage = 101,
        TakenDamage = 102,
        GivenHealing = 103,
        TakenHealing = 104,
        SkillCount = 105,
        HPRate = 200,
    }

    int CalcReferenceValue(BuffParam buff)
    {
        var what = buff.Params;
        if (what.ReferenceType == ReferenceType.None || buff.Owner is not { } owner) return what.Param;

        var done = owner.Data.Statistics;
        return what.ReferenceType switch
        {
            ReferenceType.Life => CalcValueByValue(what, owner.Data.Life),
            ReferenceType.Power => CalcValueByValue(what, owner.Data.Power),
            ReferenceType.Defense => CalcValueByValue(what, owner.Data.Defense),
            ReferenceType.CurrentLife => CalcValueByValue(what, owner.Life),
            ReferenceType.CurrentPower => CalcValueByValue(what, owner.Power),
            ReferenceType.CurrentDefense => CalcValueByValue(what, owner.Defense),
            ReferenceType.ExistenceTime => CalcValueByTotal(what, done.ExistenceTime),
            ReferenceType.GivenDamage => CalcValueByTotal(what, done.GivenDamage),
            ReferenceType.TakenDamage => CalcValueByTotal(what, done.TakenDamage),
            ReferenceType.GivenHealing => CalcValueByTotal(what, done.GivenHealing),
            ReferenceType.TakenHealing => CalcValueByTotal(what, done.TakenHealing),
            ReferenceType.SkillCount => CalcValueByTotal(what, done.SkillCount),
            ReferenceType.HPRate => CalcValueByRate(what, owner.LifePercent),
            _ => what.Param,
        };
    }

    /// <summary>A percentage of the value, plus a constant.</summary>
    static int CalcValueByValue(in Params what, int value) =>
        what.ReferenceParam + (int)((long)what.Param * value / 100);

    /// <summary>Grows with a counter, up to a highest value.</summary>
    static int CalcValueByTotal(in Params what, int total) =>
        total >= what.ReferenceParam ? what.Param : (int)((long)what.Param * total / what.ReferenceParam);

    /// <summary>Has its full value at a certain loss of life, and less the healthier the fighter is.</summary>
    static int CalcValueByRate(in Params what, int lifePercent) =>
        what.ReferenceParam >= lifePercent
            ? what.Param : what.Param * (100 - lifePercent) / (100 - what.ReferenceParam);
}
