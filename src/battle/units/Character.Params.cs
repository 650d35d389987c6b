/*
 * Recalculates a character's values from its base data and its buffs, and turns regeneration,
 * poison and the end of its lifetime into changes of life. ActUpdateParamBuff starts from Data
 * each time, so buffs don't pile up from step to step. It leaves m_regenePoint and
 * Status.PoisonDamage for Regenerate, which hands the amounts to the damage manager at fixed
 * intervals.
 */
using BuffTarget = kvo.battle.BuffParamData.BuffTarget;
using Resistance = kvo.battle.CharacterStatusResistance.Type;

namespace kvo.battle;

/// <summary>The values of a character, and changes of its life with time.</summary>
public abstract partial class Character
{
    const int RegenerationSteps = Clock.FramesPerSecond;
    const int PoisonSteps = 3 * Clock.FramesPerSecond;

    /// <summary>How much life it gains each second; negative if it loses life.</summary>
    int m_regenePoint;

    // Hot: everybody, every step.
    protected override void ActUpdateParamBuff()
    {
        // Status and resistances come first, because Buffed passes Status.Resistance into the
        // calculations below.
        UpdateStatus();
        foreach (var (type, target) in CharacterStatusResistance.Buffs)
            Status.Resistance.Set(type, BuffParamData.CalcParamNum(Data.StatusResistance.Get(type), target));

        // Affects only attack speed, move speed and attack interval; the other values are
        // calculated without it.
        bool isInWeb = Status.IsValid(CharacterStatus.Type.SpiderNet);
        LifePoint.SetMaxPoint(BuffedBase(Data.Life, BuffTarget.Life));
        Power = BuffedBase(Data.Power, BuffTarget.Power);
        Defense = BuffedBase(Data.Defense, BuffTarget.Defense);
        MagicDefense = BuffedBase(Data.MagicDefense, BuffTarget.MagicDefense);
        AttackSpeed = Buffed(Data.AttackSpeed, BuffTarget.AttackSpeed, Resistance.AttackSpeed, isInWeb);
        m_moveSpeed = Buffed(Data.MoveSpeed, BuffTarget.MoveSpeed, Resistance.MoveSpeed, isInWeb);
        // The base is 0, so this value comes from buffs alone.
        Hate = BuffParamData.CalcParamNum(0, BuffTarget.Hate);
        FarHate = BuffParamData.CalcParamNum(0, BuffTarget.FarHate);
        AttackInterval = Buffed(Data.AttackInterval, BuffTarget.AttackInterval, Resistance.AttackInterval, isInWeb);
        AttackCount = BuffParamData.CalcParamNum(Data.AttackCount, BuffTarget.AttackCount);
        RangeData.SetRange(BuffParamData.CalcParamNum(Data.AttackRange, BuffTarget.AttackRange));
        RangeData.SetShape((eRangeShape)BuffParamData.CalcParamNum((int)eRangeShape.Circle, BuffTarget.RangeShape));

        // A blow that has begun keeps its values.
        if (m_actionState != CharacterState.Type.Attacking) ApplyParamBuffToAttackData();

        // Subtracting the base leaves only the change: with a MaxLife of 1000, a result of 1020
        // gives 20, and 970 gives -30.
        m_regenePoint = BuffParamData.CalcParamNum(MaxLife, BuffTarget.RegenerationPoint) - MaxLife;
        Status.PoisonDamage = BuffParamData.CalcParamNum(0, BuffTarget.PoisonDamage);
        // Must come after m_moveSpeed is set, since it overrides that speed.
        StopMovement();
    }

    /// <summary>
    /// The limit is taken relative to the value before buffs, which is why it is passed twice.
    /// </summary>
    int BuffedBase(int value, BuffTarget target) =>
        ClampStatusParam(Buffed(value, target, Resistance.BaseStatus), value);

    int Buffed(int value, BuffTarget target, Resistance resistance, bool useStatus = false) =>
        BuffParamData.CalcParamNum(value, target, Status.Resistance, resistance, useStatus);

    /// <summary>
    /// The order decides when several apply: entanglement beats knock-back, and knock-back beats
    /// hit stop, so a character that is pushed still moves during a hit stop. Knock-back starts
    /// from the buffed speed; a negative result makes Move walk back along the route.
    /// </summary>
    void StopMovement()
    {
        if (Status.IsValid(CharacterStatus.Type.Entanglement)) m_moveSpeed = 0;
        else if (Status.IsValid(CharacterStatus.Type.KnockBack))
            m_moveSpeed = BuffParamData.CalcParamNum(m_moveSpeed, BuffTarget.KnockBackSpeed);
        else if (Status.IsValid(CharacterStatus.Type.HitStop)) m_moveSpeed = 0;
    }

    /// <summary>False when the character's time is over.</summary>
    bool UpdateLifeTime()
    {
        if (CountLifeTime()) return true;

        // Life is forced to 0 before Dead, as in BlowOff.
        LifePoint.SetPoint(0, isForce: true);
        Dead();
        return false;
    }

    /// <summary>
    /// The intervals follow the battle's clock, not the start of a buff, so an effect that comes
    /// and goes between two of these moments changes nothing. Whenever poison is due, regeneration
    /// is due in the same step.
    /// </summary>
    void Regenerate()
    {
        int time = Battle.GameTime;
        if (m_regenePoint != 0 && time % RegenerationSteps == 0)
        {
            // A loss is passed on as a positive amount, so -30 becomes 30 damage. A ban on healing
            // stops only the gain.
            if (m_regenePoint < 0) AddLifeChange("持続被害", -m_regenePoint, eDamageCalcType.Ignore);
            else if (!Status.IsHealBan) AddLifeChange("自動回復", m_regenePoint, eDamageCalcType.Heal);
        }
        if (Status.PoisonDamage > 0 && time % PoisonSteps == 0)
            AddLifeChange(DamageCalculator.PoisonCause, Status.PoisonDamage, eDamageCalcType.Ignore);
    }

    void AddLifeChange(string cause, int amount, eDamageCalcType type) =>
        Battle.DamageCalcManager.Add(DamageCalculator.Create(cause, amount, this, type));
}
