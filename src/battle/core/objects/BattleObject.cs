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

    public virtual string Name => Data.FullName;
    public virtual eDamageCalcType HitType => Data.HitType;
    public virtual AttributeData Attribute => Data.Attribute;
    public bool IsToken => Data.IsToken;

    /// <summary>With all that strengthens and weakens him, like the next ones.</summary>
    public int Power { get; protected set; }
    public int Defense { get; protected set; }
    public int MagicDefense { get; protected set; }

    /// <summary>Percent.</summary>
    public int AttackSpeed { get; protected set; }

    /// <summary>How much he draws attacks to himself, and those from afar.</summary>
    public virtual int Hate { get; protected set; }
    public virtual int FarHate { get; protected set; }

    /// <summary>Enemies don't see him.</summary>
    public virtual bool IsCovert => false;
    public virtual bool IsMoving => false;
    public virtual bool IsBlocking => false;

    public EnchantToken? EnchantToken { get; private set; }

    public bool IsTargetable => IsActiveCollider;

    /// <summary>For good: nobody can aim at him.</summary>
    public bool IsActingInvincible { get; private set; }

    public void EnableActingInvincible()
    {
        IsActingInvincible = true;
        SetActiveCollider(false);
    }

    /// <summary>Switches the collider on or off; it stays off for somebody invincible.</summary>
    public void UpdateActiveCollider(bool isActive) => SetActiveCollider(isActive && !IsActingInvincible);

    public bool IsFriend(BattleObject? other) => other is not null && ObjectType.IsFriend(other.ObjectType);

    // Hot: conditions of talents ask for it.
    /// <summary>He plays a motion of that state.</summary>
    public bool CheckNowAnim(CharacterState.Type state)
    {
        var row = CharacterState.GetData(state);
        foreach (string extra in row.animNameExtra)
            if (InGameObjectData.CheckSameNowAnim(extra)) return true;
        return InGameObjectData.CheckSameNowAnim(row.animName);
    }

    /// <summary>Also for somebody of the field who becomes somebody else.</summary>
    public void Setup(CreateElementBaseData data)
    {
        Data = data.Data;
        EarlySetup(data);
        HandOverAbilities();
        LateSetup(data);
    }

    /// <summary>One that he has already is gone at once.</summary>
    public void SetEnchantToken(EnchantToken token)
    {
        EnchantToken?.Lost(InGameObjectData.DestroyType.Instant, isDead: false);
        EnchantToken = token;
    }

    public void DeleteEnchantToken()
    {
        EnchantToken?.Lost(InGameObjectData.DestroyType.Fade, isDead: false);
        EnchantToken = null;
    }

    // Hot, as the next one: everybody, every step.
    /// <summary>The first half of his step: what holds for him now, before anybody looks at anybody.</summary>
    internal void BeforeAction()
    {
        var call = Call();
        ExecutePassiveTalents(m_earlyTalentExecutor, Trigger.EarlyPassive, call);
        EarlyBeforeAction();
        ExecutePassiveTalents(m_talentExecutor, Trigger.Passive, call);

        ExistenceTime++;
        Data.Statistics.IncrementExistenceTime();
        LateBeforeAction();
    }

    /// <summary>The second half: what he does.</summary>
    internal void Action()
    {
        InGameObjectData.UpdateFade();
        EarlyAction();
        LateAction();
    }

    /// <summary>In place of both while he leaves.</summary>
    internal void LostAction()
    {
        InGameObjectData.UpdateFade();
        EarlyLostAction();
        LateLostAction();
    }

    // What his kind adds to these.
    protected virtual void EarlySetup(CreateElementBaseData data) { }
    protected virtual void LateSetup(CreateElementBaseData data) { }
    protected virtual void EarlyBeforeAction() { }
    protected virtual void LateBeforeAction() { }
    protected virtual void EarlyAction() { }
    protected virtual void LateAction() { }
    protected virtual void EarlyLostAction() { }
    protected virtual void LateLostAction() { }
}
