using Value = kvo.battle.TalentOption.ValueType;

namespace kvo.battle;

/// <summary>
/// The calculation of a hit. The talents of both sides are asked in an order that recorded battles depend on.
/// </summary>
public sealed partial class DamageCalculator
{
    int m_waitCounter;

    /// <summary>Whether it hasn't been calculated yet.</summary>
    internal bool IsWaiting => m_waitTime >= m_waitCounter;

    /// <summary>Whether it is calculated in the next step.</summary>
    internal bool IsDue => m_waitTime <= m_waitCounter;

    /// <summary>One step of the hit: its effect is shown first, and after a delay the hit is calculated.</summary>
    // Hot: every blow.
    internal void Action()
    {
        if (m_waitCounter == 0 && m_effectId != 0 && m_blocker is not null)
            m_blocker.Battle.Stage.Effect(
                m_effectId, m_blocker, m_blocker.GetPosition(), m_effectOwner ?? m_attacker);
        if (m_waitCounter++ >= m_waitTime && m_blocker is not null) Resolve(m_blocker);
    }

    void Resolve(BattleObject blocker)
    {
        var hits = blocker.Battle.DamageCalcManager;
        m_hitType = AskHitType(blocker);
        hits.NextHitType = m_hitType;
        if (!IsAvoided(blocker) && !blocker.IsDead)
        {
            int power = m_hitType == eDamageCalcType.Heal ? m_power : PassProtections(blocker);
            if (power > 0) DamageAction(blocker, power);
        }
        hits.NextHitType = eDamageCalcType.None;
        m_attackerTalents.Executor.Undo();
    }

    eDamageCalcType AskHitType(BattleObject blocker)
    {
        var option = NewOption(blocker, Value.HitType, (int)m_hitType);
        var call = new TalentCall(blocker.Battle, m_attacker, blocker, option);
        m_attackerTalents.Executor.Action(Activate.PreCalcForAttacker, call);
        return (eDamageCalcType)option.GetResult(Value.HitType);
    }

    /// <summary>
    /// Whether the target avoids the hit. Healing and poison can't be avoided, but the chance is calculated all the
    /// same, so that the random numbers don't depend on the kind of hit.
    /// </summary>
    bool IsAvoided(BattleObject blocker)
    {
        var option = NewOption(blocker, Value.Avoidance, 0);
        var talents = blocker.Battle.DamageCalcManager.BlockerTalents;
        blocker.RegistExeTalentData(talents, Trigger.Block, blocker.Call(m_attacker));
        talents.Action(Activate.PreCalcForBlocker, blocker.Call(m_attacker, option));
        talents.Forget();
        return m_hitType != eDamageCalcType.Heal && m_cause != PoisonCause && option.GetResult(Value.Avoidance) != 0;
    }

    /// <summary>The power that is left after the target's barrier and token.</summary>
    int PassProtections(BattleObject blocker)
    {
        if (m_power < 1) return 0;

        bool isStopped = m_hitType is eDamageCalcType.Physical or eDamageCalcType.Magic;
        if (isStopped && blocker is Character { Barrier: { IsActived: true } barrier })
        {
            barrier.Damage(m_power, m_attacker);
            return 0;
        }
        return blocker.EnchantToken is { } token ? ShareWithToken(token) : m_power;
    }

    int ShareWithToken(EnchantToken token)
    {
        int ofToken = token.DamageType switch
        {
            eTokenDamageType.PhysicalProtect when m_hitType == eDamageCalcType.Physical => m_power,
            eTokenDamageType.MagicProtect when m_hitType == eDamageCalcType.Magic => m_power,
            eTokenDamageType.AllProtect or eTokenDamageType.Entrainment => m_power,
            eTokenDamageType.HalfProtect => m_power / 2,
            _ => 0,
        };
        if (ofToken > 0) DamageAction(token, ofToken);
        return token.DamageType switch
        {
            eTokenDamageType.HalfProtect => ofToken,
            eTokenDamageType.Entrainment => m_power,
            _ => m_power - ofToken,
        };
    }

    /// <summary>Applies the hit to its target, or to the token that protects it.</summary>
    void DamageAction(BattleObject blocker, int power)
    {
        if (blocker.IsDead) return;

        var blockerTalents = blocker.Battle.DamageCalcManager.BlockerTalents;
        blocker.RegistExeTalentData(blockerTalents, Trigger.Block, blocker.Call(m_attacker));
        int result = AskPower(blocker, power);
        var attributes = CheckAttributes(blocker);
        int damage = DamageFormula.Scale(result, blocker.Battle.Setup.Tables.GetAttributeRate(attributes));

        int shown = m_hitType == eDamageCalcType.Heal ? Heal(blocker, damage) : Damage(blocker, damage);
        if (m_draw) blocker.Battle.Stage.Number(blocker, shown, m_hitType, attributes);
        ExecuteResultTalents(blocker, result, shown);
        blockerTalents.Clear();
    }

    int AskPower(BattleObject blocker, int power)
    {
        var option = NewOption(blocker, Value.Damage, power);
        ExecuteTalent(Activate.BeforeCalcForAttacker, Activate.BeforeCalcForBlocker, blocker, option);
        if (m_critical >= 1) option.AddList(Value.Damage, m_critical);
        int result = option.GetResult(Value.Damage);
        return result < 0 ? int.MaxValue : result;
    }

    CharacterType.AttributeResult CheckAttributes(BattleObject blocker) =>
        m_attribute is null ? CharacterType.AttributeResult.Normal
        : m_hitType == eDamageCalcType.Heal ? m_attribute.CheckHealAdvantage(blocker.Attribute)
        : m_attribute.CheckAttackAdvantage(blocker.Attribute);

    int Heal(BattleObject blocker, int healing)
    {
        blocker.Heal(healing, m_attacker);
        return healing;
    }

    int Damage(BattleObject blocker, int damage)
    {
        int defense = m_hitType switch
        {
            eDamageCalcType.Physical => blocker.Defense,
            eDamageCalcType.Magic => blocker.MagicDefense,
            _ => 0,
        };
        var option = NewOption(blocker, Value.Damage, DamageFormula.Reduce(damage, defense));
        ExecuteTalent(Activate.BeforeDamageForAttacker, Activate.BeforeDamageForBlocker, blocker, option);
        int felt = option.GetResult(Value.Damage);
        blocker.Damage(felt, m_attacker);
        return felt;
    }

    void ExecuteResultTalents(BattleObject blocker, int power, int shown)
    {
        var option = NewOption(blocker, Value.Damage, shown);
        option.Set(Value.Power, power);
        ExecuteTalent(Activate.AfterDamageForAttacker, Activate.AfterDamageForBlocker, blocker, option);
        if (blocker.IsDead) ExecuteTalent(Activate.DestroyForAttacker, Activate.DestroyForBlocker, blocker, option);
    }

    /// <summary>
    /// Runs the talents of both sides. Each side may also have talents for the other role, for a blow that counts as a
    /// defence.
    /// </summary>
    void ExecuteTalent(Activate forAttacker, Activate forBlocker, BattleObject blocker, TalentOption option)
    {
        var attacking = new TalentCall(blocker.Battle, m_attacker, blocker, option);
        var blocking = new TalentCall(blocker.Battle, blocker, m_attacker, option);
        var blockerTalents = blocker.Battle.DamageCalcManager.BlockerTalents;
        m_attackerTalents.Executor.Action(forAttacker, attacking);
        m_attackerTalents.Executor.Action(forBlocker, blocking);
        blockerTalents.Action(forAttacker, attacking);
        blockerTalents.Action(forBlocker, blocking);
    }

    /// <summary>
    /// Starts a new question to the talents. Otherwise the rates of the previous one would count again.
    /// </summary>
    static TalentOption NewOption(BattleObject blocker, Value type, int value)
    {
        var option = blocker.Battle.DamageCalcManager.Option;
        option.Clear();
        option.Set(type, value);
        return option;
    }
}
