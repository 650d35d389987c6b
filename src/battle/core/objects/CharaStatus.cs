namespace kvo.battle;

/// <summary>The conditions that a character is in. Whoever causes one marks it again in every step.</summary>
public sealed partial class CharaStatus
{
    public const int StunThreshold = 100;

    public int PoisonDamage { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public bool IsStun => throw new NotImplementedException();
    public bool IsPause => throw new NotImplementedException();
    public bool IsBlockBan => throw new NotImplementedException();
    public bool IsMoveBan => throw new NotImplementedException();
    public bool IsSkillBan => throw new NotImplementedException();
    public bool IsHealBan => throw new NotImplementedException();
    public bool IsStunDisable => throw new NotImplementedException();
    public bool IsPetrifactionDisable => throw new NotImplementedException();

    /// <summary>Begins the change to the marked conditions: what the character is immune to falls away.</summary>
    public void PreUpdate() => throw new NotImplementedException();
    public void Update() => throw new NotImplementedException();

    /// <summary>True when it is enough to stun.</summary>
    public bool AddStun(int amount) => throw new NotImplementedException();
    public void ResetStun() => throw new NotImplementedException();

    /// <summary>How strongly the next knock-back works, in percent.</summary>
    public int AddKnockBack() => throw new NotImplementedException();
}
