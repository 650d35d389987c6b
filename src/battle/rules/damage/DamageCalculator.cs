namespace kvo.battle;

/// <summary>
/// A hit or a healing: the attacker, the target, the strength, and the talents of the attacker that take part. Pass it
/// to <see cref="DamageCalcManager.Add"/> and don't use it afterwards.
/// </summary>
public sealed partial class DamageCalculator
{
    /// <summary>The cause for poison, which can't be avoided.</summary>
    public const string PoisonCause = "毒ダメージ";

    /// <summary>Empty for the blow of an attacker.</summary>
    string m_cause = "";
    BattleObject? m_attacker;
    BattleObject? m_blocker;
    AttributeData? m_attribute;

    /// <summary>The attacker's talents that change this hit and its copies.</summary>
    SharedTalents m_attackerTalents;
    int m_power;
    int m_critical;
    eDamageCalcType m_hitType;
    bool m_draw;
    int m_effectId;

    /// <summary>
    /// The owner of the effect if the hit has no attacker. Some effects are drawn for a single unit and are found by
    /// it.
    /// </summary>
    BattleObject? m_effectOwner;

    /// <summary>The steps between the effect and the hit.</summary>
    int m_waitTime;

    /// <summary>Creates a hit with the attacker's present power, attribute and type.</summary>
    /// <param name="blocker">Null for a hit that gets its target later, by <see cref="AddBlocker"/>.</param>
    /// <param name="abilities">Further abilities whose talents take part.</param>
    /// <param name="draw">Whether the number is shown.</param>
    public DamageCalculator(
        BattleObject? attacker, BattleObject? blocker, IReadOnlyList<Ability>? abilities = null, bool draw = true)
        : this(new SharedTalents { Users = 1 })
    {
        SetAttacker(attacker);
        m_draw = draw;
        Aim(blocker);
        AddAbilityTalents(abilities, blocker);
    }

    /// <summary>Creates a hit without an attacker, for a cause such as poison.</summary>
    public DamageCalculator(
        string cause, int damage, AttributeData? attribute, BattleObject blocker, eDamageCalcType type,
        bool draw = true)
        : this(new SharedTalents { Users = 1 })
    {
        m_cause = cause;
        m_power = damage;
        m_attribute = attribute;
        m_hitType = type;
        m_draw = draw;
        m_blocker = blocker;
    }

    DamageCalculator(SharedTalents attackerTalents) => m_attackerTalents = attackerTalents;

    public BattleObject? Attacker => m_attacker;
    public eDamageCalcType HitType => m_hitType;

    /// <summary>Whether the attacker's type of hit has changed since then.</summary>
    public bool IsHitTypeChanged => m_attacker is not null && m_attacker.HitType != m_hitType;

    /// <summary>Creates the same hit for another target. Both share the attacker's talents.</summary>
    public DamageCalculator AddBlocker(BattleObject? blocker)
    {
        var copy = Rent((m_attacker ?? m_blocker ?? blocker)?.Battle.DamageCalcManager, m_attackerTalents);
        copy.m_cause = m_cause;
        copy.m_attacker = m_attacker;
        copy.m_attribute = m_attribute;
        copy.m_power = m_power;
        copy.m_critical = m_critical;
        copy.m_hitType = m_hitType;
        copy.m_draw = m_draw;
        copy.m_effectId = m_effectId;
        copy.m_effectOwner = m_effectOwner;
        copy.m_waitTime = m_waitTime;
        copy.Aim(blocker);
        return copy;
    }

    public void SetPower(int power) => m_power = power;

    /// <summary>Sets the strength of a critical blow in percent; 0 for none.</summary>
    public void SetCritical(int percent) => m_critical = percent;
    public void SetHitType(eDamageCalcType type) => m_hitType = type;
    public void SetDrawDamage(bool draw) => m_draw = draw;

    /// <summary>Sets the effect on the target. The hit waits for it. An unknown effect changes nothing.</summary>
    public void SetEffect(int effectId, BattleObject? owner = null)
    {
        SetEffect(Tables?.EffectInfoTable.GetData(effectId));
        m_effectOwner = owner;
    }

    public void SetEffect(string effectName) => SetEffect(Tables?.EffectInfoTable.GetData(effectName));

    internal void SetEffect(cEffectData? effect)
    {
        if (effect is null) return;

        m_effectId = effect.id;
        m_waitTime = effect.damageDelay;
    }

    /// <summary>Adds the talents of abilities that the attacker has only for this hit.</summary>
    internal void AddAbilityTalents(IReadOnlyList<Ability>? abilities, BattleObject? blocker)
    {
        if (abilities is null || m_attacker is null) return;

        var call = m_attacker.Call(blocker);
        for (int i = 0; i < abilities.Count; i++)
            abilities[i].RegistExeTalentData(m_attackerTalents.Executor, Trigger.Attack, call);
    }

    void SetAttacker(BattleObject? attacker)
    {
        m_attacker = attacker;
        m_attribute = attacker?.Attribute;
        m_power = attacker?.Power ?? 0;
        m_hitType = attacker?.HitType ?? eDamageCalcType.None;
    }

    /// <summary>Sets the target, which decides about the talents that take part.</summary>
    void Aim(BattleObject? blocker)
    {
        m_blocker = blocker;
        m_attacker?.RegistExeTalentData(m_attackerTalents.Executor, Trigger.Attack, m_attacker.Call(blocker));
    }

    BattleTables? Tables => (m_attacker ?? m_blocker)?.Battle.Setup.Tables;
}
