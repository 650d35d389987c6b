namespace kvo.battle;

/// <summary>Whoever fights: he has life, abilities, buffs, and an end.</summary>
public abstract partial class BattleObject(GameSystem battle) : AttackObject(battle)
{
    /// <summary>His number among those of his kind, by which recorded commands call him.</summary>
    public int AppIndex { get; internal set; } = -1;

    /// <summary>The entry of the stage that called him; -1 for none.</summary>
    public int EntryId { get; protected set; } = -1;

    /// <summary>Steps on the field.</summary>
    public int ExistenceTime { get; private set; }

    /// <summary>The record he was made from.</summary>
    public CharacterDataBase Data { get; private set; } = null!;

    public virtual string Name => throw new NotImplementedException();
    public virtual eDamageCalcType HitType => throw new NotImplementedException();
    public virtual AttributeData Attribute => throw new NotImplementedException();

    /// <summary>With all that strengthens and weakens him, like the next two.</summary>
    public int Power { get; protected set; }
    public int Defense { get; protected set; }
    public int MagicDefense { get; protected set; }

    /// <summary>Enemies don't see him.</summary>
    public virtual bool IsCovert => false;
    public virtual bool IsMoving => false;
    public virtual bool IsBlocking => false;

    /// <summary>In pixels: how near enemies must be for him to block them.</summary>
    public virtual int BlockRange => 0;

    public virtual int Hate => throw new NotImplementedException();
    public virtual int FarHate => throw new NotImplementedException();
    public bool IsToken => throw new NotImplementedException();
    public bool IsTargetable => throw new NotImplementedException();

    /// <summary>For good: nobody can aim at him.</summary>
    public bool IsActingInvincible { get; private set; }
    public void EnableActingInvincible() => throw new NotImplementedException();

    /// <summary>Switches the collider on or off; it stays off for somebody invincible.</summary>
    public void UpdateActiveCollider(bool isActive) => throw new NotImplementedException();

    public bool IsFriend(BattleObject? other) => throw new NotImplementedException();

    /// <summary>Also for a new set-up, as another one.</summary>
    public void Setup(CreateElementBaseData data) => throw new NotImplementedException();
    protected virtual void EarlySetup(CreateElementBaseData data) { }
    protected virtual void LateSetup(CreateElementBaseData data) { }

    internal void BeforeAction() => throw new NotImplementedException();
    protected virtual void EarlyBeforeAction() { }
    protected virtual void LateBeforeAction() { }

    internal void Action() => throw new NotImplementedException();
    protected virtual void EarlyAction() { }
    protected virtual void LateAction() { }

    /// <summary>In place of the others while he leaves.</summary>
    internal void LostAction() => throw new NotImplementedException();
    protected virtual void EarlyLostAction() { }
    protected virtual void LateLostAction() { }

    public EnchantToken? EnchantToken => throw new NotImplementedException();
    public void SetEnchantToken(EnchantToken token) => throw new NotImplementedException();
    public void DeleteEnchantToken() => throw new NotImplementedException();
}
