using Type = kvo.battle.CharacterStatus.Type;

namespace kvo.battle;

/// <summary>
/// The conditions that a character is in. Whoever causes one marks it again in
/// every step, so that it ends by itself when nobody does any more.
/// </summary>
public sealed class CharaStatus
{
    /// <summary>So much brings a character down.</summary>
    public const int StunThreshold = 100;

    const int KnockBackStart = 138, KnockBackStep = 2;

    Type m_flags;
    Type m_nextFlags;
    Type m_invalidFlags;
    Type m_nextInvalidFlags;
    int m_stun;
    int m_knockBackCount;

    public CharacterStatusResistance Resistance { get; } = new();

    /// <summary>What the poison takes each time.</summary>
    public int PoisonDamage { get; set; }

    /// <summary>Between <see cref="PreUpdate"/> and <see cref="Update"/>: what ends and what begins now.</summary>
    public Type EndFlags => m_flags & ~m_nextFlags;
    public Type BeginFlags => m_nextFlags & ~m_flags;

    /// <summary>It is in force in the next step.</summary>
    public void SetValid(Type type) => m_nextFlags |= type;

    /// <summary>Nobody can bring the character into that condition in the next step.</summary>
    public void SetInvalid(Type type) => m_nextInvalidFlags |= type;

    public bool IsValid(Type type) => CharacterStatus.IsValid(m_flags, type);
    public bool IsInvalid(Type type) => CharacterStatus.IsValid(m_invalidFlags, type);

    public bool IsStun => (m_flags & (Type.Stun | Type.Paralyze | Type.Down)) != 0;

    /// <summary>It doesn't even breathe.</summary>
    public bool IsPause => (m_flags & (Type.TimeStop | Type.Petrifaction)) != 0;
    public bool IsBlockBan => IsStun || IsPause;
    public bool IsMoveBan => IsBlockBan || IsValid(Type.Bind);
    public bool IsSkillBan => IsBlockBan || IsValid(Type.SkillSealed);
    public bool IsHealBan => IsValid(Type.HealBan);
    public bool IsStunDisable => IsStun || IsPetrifactionDisable;
    public bool IsPetrifactionDisable => IsValid(Type.Petrifaction);

    /// <summary>Begins the step's change: what the character is immune to falls away.</summary>
    public void PreUpdate()
    {
        m_invalidFlags = m_nextInvalidFlags;
        m_nextInvalidFlags = Type.None;
        m_nextFlags &= ~m_invalidFlags;
    }

    public void Update()
    {
        m_flags = m_nextFlags;
        m_nextFlags = Type.None;
    }

    /// <summary>True when it is enough to stun. Whatever is enough by itself asks for no resistance.</summary>
    public bool AddStun(int amount)
    {
        m_stun = amount < StunThreshold
            ? m_stun + Resistance.CalcValue(CharacterStatusResistance.Type.Stun, amount) : amount;
        return m_stun >= StunThreshold;
    }

    public void ResetStun() => m_stun = 0;

    /// <summary>How strongly this one works, in percent: after twenty of them a character learns to stand.</summary>
    public int AddKnockBack() => Math.Clamp(KnockBackStart - KnockBackStep * m_knockBackCount++, 0, 100);
}
