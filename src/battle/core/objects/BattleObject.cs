namespace kvo.battle;

/// <summary>A fighter, with life, abilities, buffs, and an end.</summary>
public abstract partial class BattleObject(GameSystem battle) : AttackObject(battle)
{
    /// <summary>The fighter's number among those of its kind. Recorded commands use it.</summary>
    public int AppIndex { get; internal set; } = -1;

    /// <summary>The entry of the stage with which the fighter came; -1 for none.</summary>
    public int EntryId { get; protected set; } = -1;

    /// <summary>How many steps the fighter has been on the field.</summary>
    public int ExistenceTime { get; private set; }

    /// <summary>The record from which the fighter was made.</summary>
    public CharacterDataBase Data { get; private set; } = null!;

    public virtual string Name => Data.FullName;
    public virtual eDamageCalcType HitType => Data.HitType;
    public virtual AttributeData Attribute => Data.Attribute;
    public bool IsToken => Data.IsToken;

    /// <summary>Like the next values, this includes everything that strengthens and weakens the fighter.</summary>
    public int Power { get; protected set; }
    public int Defense { get; protected set; }
    public int MagicDefense { get; protected set; }

    /// <summary>Percent.</summary>
    public int AttackSpeed { get; protected set; }

    /// <summary>How strongly the fighter attracts attacks; the second value is for attacks from afar.</summary>
    public virtual int Hate { get; protected set; }
    public virtual int FarHate { get; protected set; }

    /// <summary>Whether enemies can't see the fighter.</summary>
    public virtual bool IsCovert => false;
    public virtual bool IsMoving => false;
    public virtual bool IsBlocking => false;

    public EnchantToken? EnchantToken { get; private set; }

    public bool IsTargetable => IsActiveCollider;

    /// <summary>Whether nobody can attack the fighter any more, for the rest of the battle.</summary>
    public bool IsActingInvincible { get; private set; }

    public void EnableActingInvincible()
    {
        IsActingInvincible = true;
        SetActiveCollider(false);
        // This list isn't filled any more, so the fighter would block the same enemies for ever. A unit that is only
        // getting up again keeps the list, and holds them meanwhile.
        BlockObjects.Clear();
    }

    /// <summary>Switches the collider on or off. That of an invincible fighter stays off.</summary>
    public void UpdateActiveCollider(bool isActive) => SetActiveCollider(isActive && !IsActingInvincible);

    public bool IsFriend(BattleObject? other) => other is not null && ObjectType.IsFriend(other.ObjectType);

    // Hot: conditions of talents ask for it.
    /// <summary>Whether the fighter plays a motion of this state.</summary>
    public bool CheckNowAnim(CharacterState.Type state)
    {
        var row = CharacterState.GetData(state);
        foreach (string extra in row.animNameExtra)
            if (InGameObjectData.CheckSameNowAnim(extra)) return true;
        return InGameObjectData.CheckSameNowAnim(row.animName);
    }

    /// <summary>Prepares the fighter. Also called when a fighter changes into another character.</summary>
    public void Setup(CreateElementBaseData data)
    {
        Data = data.Data;
        EarlySetup(data);
        HandOverAbilities();
        LateSetup(data);
    }

    /// <summary>Adds a token that clings to the fighter. The one that it had is removed at once.</summary>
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

    /// <summary>Called when a token begins to leave. The fighter may have another one by then.</summary>
    internal void ForgetEnchantToken(EnchantToken token)
    {
        if (EnchantToken == token) EnchantToken = null;
    }

    // Hot, as the next one: everybody, every step.
    /// <summary>The first half of the fighter's step: its present state, before anybody looks for targets.</summary>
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

    /// <summary>The second half of the fighter's step: its actions.</summary>
    internal void Action()
    {
        InGameObjectData.UpdateFade();
        EarlyAction();
        LateAction();
    }

    /// <summary>Replaces both halves while the fighter is leaving.</summary>
    internal void LostAction()
    {
        InGameObjectData.UpdateFade();
        EarlyLostAction();
        LateLostAction();
    }

    // Derived classes add their part to the methods above.
    protected virtual void EarlySetup(CreateElementBaseData data) { }
    protected virtual void LateSetup(CreateElementBaseData data) { }
    protected virtual void EarlyBeforeAction() { }
    protected virtual void LateBeforeAction() { }
    protected virtual void EarlyAction() { }
    protected virtual void LateAction() { }
    protected virtual void EarlyLostAction() { }
    protected virtual void LateLostAction() { }
}
