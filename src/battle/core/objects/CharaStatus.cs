using Type = kvo.battle.CharacterStatus.Type;

namespace kvo.battle;

/// <summary>
/// The conditions of a character. Their causes mark them again in every step, so a condition ends by itself when its
/// cause does.
/// </summary>
public sealed class CharaStatus
{
    /// <summary>The stun value from which a character is stunned.</summary>
    public const int StunThreshold = 100;

    const int KnockBackStart = 138, KnockBackStep = 2;

    Type m_flags;
    Type m_nextFlags;
    Type m_invalidFlags;
    Type m_nextInvalidFlags;
    int m_stun;
    int m_knockBackCount;

    public CharacterStatusResistance Resistance { get; } = new();

    /// <summary>The damage of each effect of the poison.</summary>
    public int PoisonDamage { get; set; }

    /// <summary>
    /// The conditions that end in this step. Valid between <see cref="PreUpdate"/> and <see cref="Update"/>, like the
    /// ones that begin.
    /// </summary>
    public Type EndFlags => m_flags & ~m_nextFlags;
    public Type BeginFlags => m_nextFlags & ~m_flags;

    /// <summary>Marks a condition for the next step.</summary>
    public void SetValid(Type type) => m_nextFlags |= type;

    /// <summary>Makes the character immune to a condition in the next step.</summary>
    public void SetInvalid(Type type) => m_nextInvalidFlags |= type;

    public bool IsValid(Type type) => CharacterStatus.IsValid(m_flags, type);
    public bool IsInvalid(Type type) => CharacterStatus.IsValid(m_invalidFlags, type);

    public bool IsStun => (m_flags & (Type.Stun | Type.Paralyze | Type.Down)) != 0;

    /// <summary>Whether even the figure's motion stands still.</summary>
    public bool IsPause => (m_flags & (Type.TimeStop | Type.Petrifaction)) != 0;
    public bool IsBlockBan => IsStun || IsPause;
    public bool IsMoveBan => IsBlockBan || IsValid(Type.Bind);
    public bool IsSkillBan => IsBlockBan || IsValid(Type.SkillSealed);
    public bool IsHealBan => IsValid(Type.HealBan);
    public bool IsStunDisable => IsStun || IsPetrifactionDisable;
    public bool IsPetrifactionDisable => IsValid(Type.Petrifaction);

    /// <summary>Begins the change to the next step, without the conditions to which the character is immune.</summary>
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

    /// <summary>
    /// True when the sum is enough to stun the character. An amount that is enough by itself ignores resistance.
    /// </summary>
    public bool AddStun(int amount)
    {
        m_stun = amount < StunThreshold
            ? m_stun + Resistance.CalcValue(CharacterStatusResistance.Type.Stun, amount) : amount;
        return m_stun >= StunThreshold;
    }

    public void ResetStun() => m_stun = 0;

    /// <summary>
    /// The strength of this push in percent. The first twenty have full strength, each further one less.
    /// </summary>
    public int AddKnockBack() => Math.Clamp(KnockBackStart - KnockBackStep * m_knockBackCount++, 0, 100);
}
