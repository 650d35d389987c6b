namespace kvo.battle;

/// <summary>The ways in which a character leaves the field and comes back.</summary>
public abstract partial class Character
{
    public enum LostCause
    {
        None = 0,
        Dead = 1,
        Evacuate = 2,

        /// <summary>A talent has turned the death into a retreat.</summary>
        EvacuatePseudo = 3,
    }

    const float BlowOffSpeed = 0.4f;

    protected LostCause m_lostCause;

    /// <summary>Whether the character can't be hit while it appears. Enemies keep this when they change.</summary>
    protected bool m_isAppInvincible;

    /// <summary>In field units for each step.</summary>
    Vector2 m_blowOffSpeed;
    int m_blowOffSteps;
    Action<Character>? m_lostCalls;
    TokenData? m_servantTokenData;

    public bool IsBlowOff => m_blowOffSpeed != Vector2.Zero;

    /// <summary>1 to the right, -1 to the left, 0 if the character isn't thrown away.</summary>
    public int BlowOffDirection => Math.Sign(m_blowOffSpeed.X);

    // How the figure disappears, for each way of leaving the field.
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

    /// <summary>Adds a callback that comes once, when the character begins to leave.</summary>
    public void AddLostCall(Action<Character> call) => m_lostCalls += call;
    public void RemoveLostCall(Action<Character> call) => m_lostCalls -= call;

    /// <summary>
    /// Adds a token that the player can send as long as this character is on the field. It replaces the previous one.
    /// </summary>
    public void AddServantToken(TokenData token)
    {
        DismissServantToken();
        m_servantTokenData = token;
        Battle.PlayerManager.AddStandbyPlayer(token);
    }

    public TokenData? GetServantTokenData() => m_servantTokenData;
    public bool IsEqualServantToken(TokenData? token) => m_servantTokenData is not null && m_servantTokenData == token;

    /// <summary>Lets the character leave alive.</summary>
    /// <param name="isPseudo">Whether it would have died.</param>
    public virtual void Evacuate(bool isPseudo)
    {
        Data.Statistics.IncrementEvacuationCount();
        ExecuteAndForget(Trigger.Evacuate, Call());
        m_lostCause = isPseudo ? LostCause.EvacuatePseudo : LostCause.Evacuate;
        Fall();
    }

    /// <summary>Kills the character and throws it away from a place.</summary>
    public void BlowOff(Vector2 from)
    {
        LifePoint.SetPoint(0, isForce: true);
        var direction = new Vector2(GetPosition().X >= from.X ? 1 : -1, 1) / MathF.Sqrt(2);
        m_blowOffSpeed = direction * BlowOffSpeed * Battle.SizeRate;
        Dead();
    }

    /// <summary>Revives the character before it has left.</summary>
    /// <param name="rate">Percent of its life.</param>
    /// <param name="extraMotionId">Negative for no motion.</param>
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

    /// <param name="isAppAnim">Whether it begins with its motion of appearing.</param>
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
        Fall();
        if (!IsComeback) Data.Statistics.IncrementDeathCount();
    }

    protected override void ActStartLost()
    {
        m_lostCalls?.Invoke(this);
        m_lostCalls = null;
        BuffList.Clear();
        UpdateStatus();
        DismissServantToken();
        EndSpecialActions();
        Barrier.Deactivate();
    }

    protected override void ActComeback()
    {
        m_lostCause = LostCause.None;
        ChangeState(CharacterState.Type.Wait);
    }

    /// <summary>Called in each step from the beginning of the loss to its end.</summary>
    protected override void LateLostAction()
    {
        ChangeState(IsBlowOff ? CharacterState.Type.BlowOff : CharacterState.Type.Lost);
        ChangeActionState();
        // The figure turns in the air for one step before it disappears.
        if (m_actionState == CharacterState.Type.BlowOff && m_blowOffSteps++ == 1)
            ChangeAnimation(CharacterState.Type.Lost);

        UpdateMotion();
        if (IsBlowOff) SetPosition(GetPosition() + m_blowOffSpeed);
        if (m_isEndMotion) EndLoss();
    }

    void EndLoss()
    {
        ExecuteLostTalents();
        EndLeaving();
    }

    void DismissServantToken()
    {
        if (m_servantTokenData is null) return;

        Battle.PlayerManager.LostCallTokenOwner(m_servantTokenData);
        Battle.TokenManager.LostCallTokenOwner(m_servantTokenData);
    }
}
