namespace kvo.battle;

/// <summary>Walking along a route: waiting at its points, warping from one to the next, and walking back.</summary>
public abstract partial class Character
{
    protected IReadOnlyList<cMapPointData1> m_moveRoute = [];

    /// <summary>The point that he has left: he is between it and the next.</summary>
    protected int m_nowRouteIndex;
    int m_reachedRouteIndex;

    /// <summary>Steps that he has walked since that point.</summary>
    protected float m_moveCounter;
    protected int m_moveWaitCounter;
    protected int m_moveSpeed;

    /// <summary>The speed with which those steps were walked. It is never 0 for somebody who has walked.</summary>
    protected int m_oldMoveSpeed;
    int m_moveSpeedScale = 100;

    /// <summary>With all that makes him slower or faster; below 0 he walks back.</summary>
    public int MoveSpeed => m_moveSpeed;

    public bool IsNowRouteAvailable => m_nowRouteIndex < m_moveRoute.Count;
    public bool HasMoveNext => m_nowRouteIndex + 1 < m_moveRoute.Count;
    public bool IsMoveFinish => !HasMoveNext;
    public bool IsMoveWaiting => IsNowRouteAvailable && m_moveWaitCounter < m_moveRoute[m_nowRouteIndex].Wait;
    public bool IsMoveWarping => IsNowRouteAvailable && m_moveWaitCounter < m_moveRoute[m_nowRouteIndex].Warp;
    public bool IsMoveFly => Data.MoveType == CharacterType.Move.Fly;

    /// <summary>Between two points, out of sight and reach.</summary>
    public bool IsOffField { get; private set; }

    /// <summary>He passes all points at once.</summary>
    protected virtual bool IsMoveSkip => false;

    /// <summary>What the point says that he is at; empty without a route.</summary>
    public string GetNowPointTagName() => IsNowRouteAvailable ? m_moveRoute[m_nowRouteIndex].Tag : "";

    /// <summary>Puts him onto a route and tells his talents.</summary>
    public virtual void SetMoveRoute(IReadOnlyList<cMapPointData1> route, int index, float moveCounter, int waitCounter)
    {
        m_moveRoute = route;
        m_nowRouteIndex = m_reachedRouteIndex = index;
        m_moveCounter = moveCounter;
        m_moveWaitCounter = waitCounter;
        if (HasMoveNext)
        {
            SetLookAtRight(m_moveRoute[index].Pos.X < m_moveRoute[index + 1].Pos.X);
            m_moveSpeedScale = FindSpeedScale();
        }
        if (m_modeChangeId == 0) MoveByMySpeed();
        AbilityActionEntryPoint();
    }

    /// <param name="percent">Of his speed, from now on.</param>
    public void SetMoveSpeedScale(int percent) => m_moveSpeedScale = percent;

    /// <summary>A step at another speed; true when he has arrived.</summary>
    public bool CallMove(int speed)
    {
        int ownSpeed = m_moveSpeed;
        if (speed > 0) m_moveSpeed = speed;
        Move();
        m_moveSpeed = ownSpeed;
        if (HasMoveNext) return false;

        ChangeState(CharacterState.Type.Wait);
        return true;
    }

    // Hot: everybody who walks, every step.
    protected void Move()
    {
        if (!HasMoveNext) return;

        if (m_moveSpeed == 0)
        {
            ShowMoveMotion(isWalking: false);
            return;
        }
        ConvertMoveCounter(m_oldMoveSpeed, m_moveSpeed);
        m_oldMoveSpeed = m_moveSpeed;
        if (!UpdateMoveWaitCounter()) m_moveCounter += m_moveSpeed < 0 ? -1 : 1;
        int index = m_nowRouteIndex;
        MoveByMySpeed();
        if (index != m_nowRouteIndex) UpdateSpeedScale();
    }

    /// <summary>He has passed a point, which may have another pace. He keeps his place.</summary>
    protected void UpdateSpeedScale()
    {
        int scale = FindSpeedScale();
        ConvertMoveCounter(m_moveSpeedScale, scale);
        m_moveSpeedScale = scale;
    }

    /// <summary>The pace of the last point that has one of its own.</summary>
    int FindSpeedScale()
    {
        for (int i = m_nowRouteIndex; i >= 0; i--)
            if (m_moveRoute[i].SpeedScale > 0) return m_moveRoute[i].SpeedScale;
        return m_moveSpeedScale;
    }

    /// <summary>He keeps his place between two points when his speed changes.</summary>
    protected void ConvertMoveCounter(float oldSpeed, float newSpeed)
    {
        if (oldSpeed != newSpeed && oldSpeed != 0 && newSpeed != 0) m_moveCounter *= Math.Abs(oldSpeed / newSpeed);
    }

    /// <summary>True while he waits at a point: the step is used up.</summary>
    protected bool UpdateMoveWaitCounter()
    {
        if (!IsNowRouteAvailable || m_moveSpeed < 0 || m_moveWaitCounter >= m_moveRoute[m_nowRouteIndex].WaitCount)
            return false;

        m_moveWaitCounter++;
        return true;
    }

    /// <summary>Field units in a step.</summary>
    protected float GetCorrectionMoveSpeed() => CorrectSpeed(m_moveSpeed);
    protected float GetCorrectionOldMoveSpeed() => CorrectSpeed(m_oldMoveSpeed);

    float CorrectSpeed(int speed) => speed * m_moveSpeedScale / 10000f / 100f;

    void MoveByMySpeed()
    {
        if (m_moveSpeed > 0) MoveForward(GetCorrectionMoveSpeed());
        else if (m_moveSpeed < 0) MoveBack(-GetCorrectionMoveSpeed());
        else PlaceOnRoute(Math.Abs(GetCorrectionOldMoveSpeed()));
    }

    /// <summary>Brings him to where his counters say, through as many points as he passes on the way.</summary>
    /// <param name="speed">Field units in a step, above 0.</param>
    protected void MoveForward(float speed)
    {
        while (HasMoveNext)
        {
            var point = m_moveRoute[m_nowRouteIndex];
            bool isWaiting = !IsMoveSkip && m_moveWaitCounter < point.Wait;
            if (!isWaiting && !IsMoveSkip && point.IsWarp && !Warp(point)) return;

            bool isPassed = !isWaiting && WalkFrom(point, speed);
            ShowMoveMotion(isWalking: m_moveWaitCounter >= point.Wait);
            if (!isPassed) break;

            ReachNextPoint();
        }
        PlaceOnRoute(speed);
    }

    /// <summary>False while he is out of sight.</summary>
    bool Warp(cMapPointData1 point)
    {
        IsOffField = m_moveWaitCounter < point.WaitCount;
        UpdateActiveCollider(!IsOffField);
        return !IsOffField;
    }

    /// <summary>True when his steps lead beyond the next point; what is left of them counts from there.</summary>
    bool WalkFrom(cMapPointData1 point, float speed)
    {
        if (IsMoveSkip || point.IsWarp) return true;

        var gap = GetGapToNext();
        SetLookAtRight(gap.X >= 0);
        float steps = GetBigGap(gap) / speed;
        if (m_moveCounter < steps) return false;

        m_moveCounter -= steps;
        return true;
    }

    void ReachNextPoint()
    {
        m_moveWaitCounter = 0;
        m_nowRouteIndex++;
        if (m_nowRouteIndex > m_reachedRouteIndex)
        {
            m_reachedRouteIndex = m_nowRouteIndex;
            AbilityActionEntryPoint();
        }
        else
        {
            // Somebody who was pushed back doesn't wait a second time.
            m_moveWaitCounter = m_moveRoute[m_nowRouteIndex].WaitCount;
        }
        if (!HasMoveNext) m_moveCounter = 0;
    }

    /// <summary>The same backwards. Nobody walks back through a warp, nor beyond the first point.</summary>
    protected void MoveBack(float speed)
    {
        while (m_moveCounter < 0)
        {
            if (m_nowRouteIndex == 0 || m_moveRoute[m_nowRouteIndex - 1].IsWarp)
            {
                m_moveCounter = 0;
                break;
            }
            m_nowRouteIndex--;
            m_moveCounter += GetBigGap(GetGapToNext()) / speed;
            m_moveWaitCounter = m_moveRoute[m_nowRouteIndex].WaitCount;
        }
        if (HasMoveNext) PlaceOnRoute(speed);
    }

    void PlaceOnRoute(float speed)
    {
        if (!IsNowRouteAvailable) return;

        var place = m_moveRoute[m_nowRouteIndex].Pos;
        var gap = HasMoveNext ? GetGapToNext() : Vector2.Zero;
        float bigGap = GetBigGap(gap);
        SetPosition(bigGap == 0 ? place : place + gap * (m_moveCounter * speed / bigGap));
    }

    protected Vector2 GetGapToNext() => m_moveRoute[m_nowRouteIndex + 1].Pos - m_moveRoute[m_nowRouteIndex].Pos;

    /// <summary>Ways are measured along their longer side, so slanting ones are walked faster.</summary>
    protected static float GetBigGap(Vector2 gap) => Math.Max(Math.Abs(gap.X), Math.Abs(gap.Y));

    void ShowMoveMotion(bool isWalking)
    {
        if (CharacterState.GetData(m_actionState).moveChangeMotionPossible)
            ChangeAnimation(isWalking ? CharacterState.Type.Move : CharacterState.Type.Wait);
    }

    void AbilityActionEntryPoint() => ExecuteAndForget(Trigger.EntryPoint, Call());
}
