namespace kvo.battle;

/// <summary>
/// One hit, or one healing, on its way: who does it to whom, how strong it is, and the talents of the attacker that take
/// part. Hand it to <see cref="DamageCalcManager.Add"/> and forget it.
/// </summary>
public sealed partial class DamageCalculator
{
    /// <summary>Nobody avoids it.</summary>
    public const string PoisonCause = "毒ダメージ";

    /// <summary>Empty for the blow of an attacker.</summary>
    readonly string m_cause = "";
    readonly BattleObject? m_attacker;
    readonly BattleObject? m_blocker;
    readonly AttributeData? m_attribute;

    /// <summary>What the attacker's talents do to this hit, and to its copies at others.</summary>
    readonly TalentExecutor m_attackerTalents;
    int m_power;
    int m_critical;
    eDamageCalcType m_hitType;
    bool m_draw;
    int m_effectId;

    /// <summary>Steps between the effect and the hit.</summary>
    int m_waitTime;

    /// <summary>By an attacker, with his present power, attribute and way of hitting.</summary>
    /// <param name="blocker">Null for one that is aimed later, by <see cref="AddBlocker"/>.</param>
    /// <param name="abilities">Further ones whose talents take part.</param>
    /// <param name="draw">The number is shown.</param>
    public DamageCalculator(BattleObject? attacker, BattleObject? blocker, IReadOnlyList<Ability>? abilities = null, bool draw = true)
        : this(attacker, blocker, attacker?.Attribute, new())
    {
        m_power = attacker?.Power ?? 0;
        m_hitType = attacker?.HitType ?? eDamageCalcType.None;
        m_draw = draw;
        AddAbilityTalents(abilities, blocker);
    }

    /// <summary>Without an attacker, for a cause such as poison.</summary>
    public DamageCalculator(string cause, int damage, AttributeData? attribute, BattleObject blocker, eDamageCalcType type, bool draw = true)
        : this(null, blocker, attribute, new())
    {
        m_cause = cause;
        m_power = damage;
        m_hitType = type;
        m_draw = draw;
    }

    DamageCalculator(BattleObject? attacker, BattleObject? blocker, AttributeData? attribute, TalentExecutor attackerTalents)
    {
        m_attacker = attacker;
        m_blocker = blocker;
        m_attribute = attribute;
        m_attackerTalents = attackerTalents;
        attacker?.RegistExeTalentData(attackerTalents, TalentDefine.TriggerTiming.Attack, attacker.Call(blocker));
    }

    public BattleObject? Attacker => m_attacker;
    public BattleObject? Blocker => m_blocker;
    public eDamageCalcType HitType => m_hitType;

    /// <summary>Its attacker hits in another way by now.</summary>
    public bool IsHitTypeChanged => m_attacker is not null && m_attacker.HitType != m_hitType;

    /// <summary>The same hit at somebody else; the talents of the attacker are shared.</summary>
    public DamageCalculator AddBlocker(BattleObject? blocker) => new(m_attacker, blocker, m_attribute, m_attackerTalents)
    {
        m_power = m_power,
        m_critical = m_critical,
        m_hitType = m_hitType,
        m_draw = m_draw,
        m_effectId = m_effectId,
        m_waitTime = m_waitTime,
    };

    public void SetPower(int power) => m_power = power;

    /// <summary>Percent of the power; 0 for none.</summary>
    public void SetCritical(int percent) => m_critical = percent;
    public void SetHitType(eDamageCalcType type) => m_hitType = type;
    public void SetDrawDamage(bool draw) => m_draw = draw;

    /// <summary>The effect that the one who is hit shows; the hit waits for it. An unknown one changes nothing.</summary>
    public void SetEffect(int effectId) => SetEffect(Tables?.EffectInfoTable.GetData(effectId));
    public void SetEffect(string effectName) => SetEffect(Tables?.EffectInfoTable.GetData(effectName));

    internal void SetEffect(cEffectData? effect)
    {
        if (effect is null) return;

        m_effectId = effect.id;
        m_waitTime = effect.damageDelay;
    }

    /// <summary>Talents of further abilities, which the attacker only has for this hit.</summary>
    internal void AddAbilityTalents(IReadOnlyList<Ability>? abilities, BattleObject? blocker)
    {
        if (abilities is null || m_attacker is null) return;

        var call = m_attacker.Call(blocker);
        foreach (var ability in abilities) ability.RegistExeTalentData(m_attackerTalents, TalentDefine.TriggerTiming.Attack, call);
    }

    BattleTables? Tables => (m_attacker ?? m_blocker)?.Battle.Setup.Tables;
}
