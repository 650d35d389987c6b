namespace kvo.battle;

/// <summary>The ways off the field, and back.</summary>
public abstract partial class Character
{
    public enum LostCause
    {
        None = 0,
        Dead = 1,
        Evacuate = 2,

        /// <summary>A talent made a retreat of his death.</summary>
        EvacuatePseudo = 3,
    }

    const float BlowOffSpeed = 0.4f;

    protected LostCause m_lostCause;

    /// <summary>Nobody can hit him while he appears; enemies keep it when they change.</summary>
    protected bool m_isAppInvincible;

    /// <summary>Field units in a step.</summary>
    Vector2 m_blowOffSpeed;
    int m_blowOffSteps;
    Action<Character>? m_lostCalls;
    TokenData? m_servantTokenData;

    public bool IsBlowOff => m_blowOffSpeed != Vector2.Zero;

    /// <summary>1 to the right, -1 to the left, 0 for whoever isn't thrown away.</summary>
    public int BlowOffDirection => Math.Sign(m_blowOffSpeed.X);

    // How his figure leaves, for each way off the field.
    protected virtual InGameObjectData.DestroyType DeadDestroyType => InGameObjectData.DestroyType.SuitableAfterFade;
    protected virtual InGameObjectData.DestroyType EvacuateDestroyType => InGameObjectData.DestroyType.Fade;
    protected virtual InGameObjectData.DestroyType EvacuatePseudoDestroyType =>
        InGameObjectData.DestroyType.SuitableAfterFade;

    InGameObjectData.DestroyType LostDestroyType => m_lostCause switch
    {
        LostCause.Evacuate => EvacuateDestroyType,
        LostCause.EvacuatePseudo => EvacuatePseudoDestroyType,
        _ => DeadDestroyType,
    };

    /// <summary>Called once, when he begins to leave.</summary>
    public void AddLostCall(Action<Character> call) => m_lostCalls += call;
    public void RemoveLostCall(Action<Character> call) => m_lostCalls -= call;

    /// <summary>
    /// A token that the player can send as long as this one is on the field. It takes the place of the one before.
    /// </summary>
    public void AddServantToken(TokenData token)
    {
        DismissServantToken();
        m_servantTokenData = token;
        Battle.PlayerManager.AddStandbyPlayer(token);
    }

    public TokenData? GetServantTokenData() => m_servantTokenData;
    public bool IsEqualServantToken(TokenData? token) => m_servantTokenData is not null && m_servantTokenData == token;

    /// <summary>He leaves alive.</summary>
    /// <param name="isPseudo">He would have died.</param>
    public virtual void Evacuate(bool isPseudo)
    {
        Data.Statistics.IncrementEvacuationCount();
        ExecuteAndForget(Trigger.Evacuate, Call());
        m_lostCause = isPseudo ? LostCause.EvacuatePseudo : LostCause.Evacuate;
        IsDeleteStandby = true;
    }

    /// <summary>He dies, thrown away from a place.</summary>
    public void BlowOff(Vector2 from)
    {
        LifePoint.SetPoint(0, isForce: true);
        var direction = new Vector2(GetPosition().X >= from.X ? 1 : -1, 1) / MathF.Sqrt(2);
        m_blowOffSpeed = direction * BlowOffSpeed * Battle.SizeRate;
        Dead();
    }

    /// <summary>Gives him life again before he has left.</summary>
    /// <param name="rate">Percent of his life.</param>
    /// <param name="extraMotionId">Below 0 without a motion.</param>
    public void Revive(int rate, int extraMotionId)
    {
        LifePoint.SetPercent(rate);
        UpdateStatus();
        Data.Statistics.IncrementRevivalCount();
        if (extraMotionId < 0) return;

        m_extraMotionId = extraMotionId;
        AttackData.ClearTarget();
        ChangeState(CharacterState.Type.Revival);
    }

    /// <param name="isAppAnim">He begins with his motion of appearing.</param>
    protected void SetAppData(bool isAppAnim, bool isAppInvincible)
    {
        m_isAppInvincible = isAppInvincible;
        if (isAppAnim) ChangeState(CharacterState.Type.Appear);
    }

    protected override void LateDead(TalentOption option)
    {
        IsComeback = !IsBlowOff && option.GetResult(TalentOption.ValueType.Comeback) > 0;
        if (option.GetResult(TalentOption.ValueType.TreatedEvacuate) > 0)
        {
            Evacuate(isPseudo: true);
            return;
        }
        m_lostCause = LostCause.Dead;
        IsDeleteStandby = true;
        if (!IsComeback) Data.Statistics.IncrementDeathCount();
    }

    protected override void ActStartLost()
    {
        m_lostCalls?.Invoke(this);
        m_lostCalls = null;
        BuffList.Clear();
        UpdateStatus();
        DismissServantToken();
        m_specialAction.Deallocate();
        Barrier.Deactivate();
    }

    protected override void ActComeback()
    {
        m_lostCause = LostCause.None;
        ChangeState(CharacterState.Type.Wait);
    }

    /// <summary>In each step between the beginning of his loss and its end.</summary>
    protected override void LateLostAction()
    {
        ChangeState(IsBlowOff ? CharacterState.Type.BlowOff : CharacterState.Type.Lost);
        ChangeActionState();
        // He tumbles for a step before his figure goes.
        if (m_actionState == CharacterState.Type.BlowOff && m_blowOffSteps++ == 1)
            ChangeAnimation(CharacterState.Type.Lost);

        UpdateMotion();
        if (IsBlowOff) SetPosition(GetPosition() + m_blowOffSpeed);
        if (m_isEndMotion) EndLoss();
    }

    void EndLoss()
    {
        ExecuteLostTalents();
        IsDelete = true;
    }

    void DismissServantToken()
    {
        if (m_servantTokenData is null) return;

        Battle.PlayerManager.LostCallTokenOwner(m_servantTokenData);
        Battle.TokenManager.LostCallTokenOwner(m_servantTokenData);
    }
}
