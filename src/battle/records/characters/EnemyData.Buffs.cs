/*
 * Changes an enemy's values in place, after the constructor has filled them. ModifyBaseParameter
 * changes one value by one buff, while ApplyStatusBuff collects the effects of an ability and has
 * ApplyBuffParam calculate ten values from them. Each result is stored and is the start for the
 * next change, so a repeated call counts twice and the order matters: life 1000 with 10 percent
 * and then 100 more becomes 1200, the other way round 1210.
 */
using BuffTarget = kvo.battle.BuffParamData.BuffTarget;

namespace kvo.battle;

/// <summary>The changes to an enemy before it enters: first the quest's ability, then the stage's buffs.</summary>
public sealed partial class EnemyData
{
    /// <summary>Changes a value. Buffs that a stage can't give are ignored.</summary>
    public void ModifyBaseParameter(eBuffType buffType, int param)
    {
        // Three kinds of change: Rate adds a percentage of the present value, Actual adds an
        // amount, and Fixed replaces the value and with it all earlier changes. A type without a
        // case leaves everything as it is.
        switch (buffType)
        {
            case eBuffType.LifeRatePlus: AddRate(ref m_life, param); break;
            case eBuffType.LifeActualPlus: Add(ref m_life, param); break;
            case eBuffType.LifeFixed: m_life = param; break;
            case eBuffType.PowerRatePlus: AddRate(ref m_power, param); break;
            case eBuffType.PowerActualPlus: Add(ref m_power, param); break;
            case eBuffType.PowerFixed: m_power = param; break;
            case eBuffType.DefenseRatePlus: AddRate(ref m_defense, param); break;
            case eBuffType.DefenseActualPlus: Add(ref m_defense, param); break;
            case eBuffType.DefenseFixed: m_defense = param; break;
            case eBuffType.MagicResistRatePlus: AddRate(ref m_magicDefense, param); break;
            case eBuffType.MagicResistActualPlus: Add(ref m_magicDefense, param); break;
            case eBuffType.MagicResistFixed: m_magicDefense = param; break;
            case eBuffType.MoveSpeedRatePlus: AddRate(ref m_moveSpeed, param); break;
            case eBuffType.MoveSpeedActualPlus: Add(ref m_moveSpeed, param); break;
            case eBuffType.MoveSpeedFixed: m_moveSpeed = param; break;
            // m_attackSpeed is only the difference to the 100 that the AttackSpeed property adds.
            // The percentage is therefore taken from the difference, and a fixed 20 results in a
            // speed of 120.
            case eBuffType.AttackSpeedRatePlus: AddRate(ref m_attackSpeed, param); break;
            case eBuffType.AttackSpeedActualPlus: Add(ref m_attackSpeed, param); break;
            case eBuffType.AttackSpeedFixed: m_attackSpeed = param; break;
            // The parameter says how much shorter the interval gets, so its sign is turned: 25
            // makes 150 of 200.
            case eBuffType.AttackIntervalRateMinus: AddRate(ref m_attackInterval, -param); break;
            case eBuffType.AttackIntervalActualMinus: Add(ref m_attackInterval, -param); break;
            case eBuffType.AttackIntervalFixed: m_attackInterval = param; break;
            case eBuffType.AttackRangeRatePlus: AddRate(ref m_attackRange, param); break;
            case eBuffType.AttackRangeActualPlus: Add(ref m_attackRange, param); break;
            case eBuffType.AttackRangeFixed: m_attackRange = param; break;
            case eBuffType.AttackCountActualPlus: Add(ref m_attackCount, param); break;
            case eBuffType.AttackCountFixed: m_attackCount = param; break;
            case eBuffType.TargetCountActualPlus: Add(ref m_targetNum, param); break;
            case eBuffType.TargetCountFixed: m_targetNum = param; break;
        }
    }

    public void ApplyStatusBuff(Ability ability)
    {
        // Both ranges are collected first and applied together, so that each value is calculated
        // once, with the effects of both.
        var buffs = new BuffParamData();
        // The owner is null because the ability belongs to no unit; this enemy is passed as the
        // one that is affected.
        buffs.Add(ability.CreateParamBuff(
            TalentDefine.TriggerTiming.Status, TalentDefine.RangeType.EnemyAll, null, this));
        buffs.Add(ability.CreateParamBuff(TalentDefine.TriggerTiming.Status, TalentDefine.RangeType.All, null, this));
        ApplyBuffParam(buffs);
    }

    /// <summary>
    /// Resistances aren't recalculated here, unlike in the method of the same name in PlayerData.
    /// Attack count and target number are, because an enemy has its own fields for them.
    /// </summary>
    public void ApplyBuffParam(BuffParamData buffs)
    {
        m_life = buffs.CalcParamNum(m_life, BuffTarget.Life);
        m_power = buffs.CalcParamNum(m_power, BuffTarget.Power);
        m_defense = buffs.CalcParamNum(m_defense, BuffTarget.Defense);
        m_magicDefense = buffs.CalcParamNum(m_magicDefense, BuffTarget.MagicDefense);
        m_attackRange = buffs.CalcParamNum(m_attackRange, BuffTarget.AttackRange);
        m_attackSpeed = buffs.CalcParamNum(m_attackSpeed, BuffTarget.AttackSpeed);
        m_attackInterval = buffs.CalcParamNum(m_attackInterval, BuffTarget.AttackInterval);
        m_attackCount = buffs.CalcParamNum(m_attackCount, BuffTarget.AttackCount);
        m_targetNum = buffs.CalcParamNum(m_targetNum, BuffTarget.TargetNum);
        m_moveSpeed = buffs.CalcParamNum(m_moveSpeed, BuffTarget.MoveSpeed);
    }

    /// <summary>
    /// The division drops the fraction: 10 percent of 155 adds 15. A percentage of -100 leads to 0,
    /// and there is no lower limit here, unlike in Add.
    /// </summary>
    static void AddRate(ref int value, int percent) => value += value * percent / 100;
    /// <summary>
    /// A decrease stops at 0: 30 with -50 becomes 0, not -20.
    /// </summary>
    static void Add(ref int value, int amount) => value = Math.Max(0, value + amount);
}
