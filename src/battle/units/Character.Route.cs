namespace kvo.battle;

/// <summary>
/// Movement along a route: walking, waiting at points, jumping from one to the next, and walking back.
/// </summary>
public abstract partial class Character
{
    protected IReadOnlyList<cMapPointData1> m_moveRoute = [];

    /// <summary>The last point that it has passed.</summary>
    protected int m_nowRouteIndex;
    int m_reachedRouteIndex;

    /// <summary>The steps since that point.</summary>
    protected float m_moveCounter;
    protected int m_moveWaitCounter;
    protected int m_moveSpeed;

    /// <summary>The speed of those steps. It is never 0 for somebody who has walked.</summary>
    protected int m_oldMoveSpeed;
    int m_moveSpeedScale = 100;

    /// <summary>The speed scale before the first point that sets one.</summary>
    int m_firstSpeedScale = 100;

    /// <summary>The speed with all changes; negative to walk back.</summary>
    public int MoveSpeed => m_moveSpeed;

    public bool IsNowRouteAvailable => m_nowRouteIndex < m_moveRoute.Count;
    public bool HasMoveNext => m_nowRouteIndex + 1 < m_moveRoute.Count;
    public bool IsMoveFinish => !HasMoveNext;
    public bool IsMoveWaiting => IsNowRouteAvailable && m_moveWaitCounter < m_moveRoute[m_nowRouteIndex].Wait;
    public bool IsMoveWarping => IsNowRouteAvailable && m_moveWaitCounter < m_moveRoute[m_nowRouteIndex].Warp;
    public bool IsMoveFly => Data.MoveType == CharacterType.Move.Fly;

    /// <summary>Whether it is between two points of a jump, where it can't be seen or reached.</summary>
    public bool IsOffField { get; private set; }

    /// <summary>Whether it passes all points at once.</summary>
    protected virtual bool IsMoveSkip => false;

    /// <summary>The tag of the last point; empty if there is no route.</summary>
    public string GetNowPointTagName() => IsNowRouteAvailable ? m_moveRoute[m_nowRouteIndex].Tag : "";

    /// <summary>Puts the character on a route and tells its talents.</summary>
    public virtual void SetMoveRoute(IReadOnlyList<cMapPointData1> route, int index, float moveCounter, int waitCounter)
    {
        if (route != m_moveRoute) m_firstSpeedScale = m_moveSpeedScale;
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

    /// <param name="percent">Percent of its speed, from now on.</param>
    public void SetMoveSpeedScale(int percent) => m_moveSpeedScale = m_firstSpeedScale = percent;

    /// <summary>Walks one step at another speed. True when the goal is reached.</summary>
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

    // Hot: everybody who walks, in every step.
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

    /// <summary>Changes the speed after a point was passed. The place stays the same.</summary>
    protected void UpdateSpeedScale()
    {
        int scale = FindSpeedScale();
        ConvertMoveCounter(m_moveSpeedScale, scale);
        m_moveSpeedScale = scale;
    }

    /// <summary>The speed at the last point that sets one.</summary>
    int FindSpeedScale()
    {
        for (int i = m_nowRouteIndex; i >= 0; i--)
            if (m_moveRoute[i].SpeedScale > 0) return m_moveRoute[i].SpeedScale;
        return m_firstSpeedScale;
    }

    /// <summary>Keeps the place between two points when the speed changes.</summary>
    protected void ConvertMoveCounter(float oldSpeed, float newSpeed) =>
        m_moveCounter = ConvertSteps(m_moveCounter, oldSpeed, newSpeed);

    /// <summary>The steps for the same way at another speed.</summary>
    protected static float ConvertSteps(float steps, float oldSpeed, float newSpeed) =>
        oldSpeed == newSpeed || oldSpeed == 0 || newSpeed == 0 ? steps : steps * Math.Abs(oldSpeed / newSpeed);

    /// <summary>Counts the waiting time at a point. True while it lasts: the step is used up then.</summary>
    protected bool UpdateMoveWaitCounter()
    {
        if (!IsNowRouteAvailable || m_moveSpeed < 0 || m_moveWaitCounter >= m_moveRoute[m_nowRouteIndex].WaitCount)
            return false;

        m_moveWaitCounter++;
        return true;
    }

    /// <summary>In field units for each step.</summary>
    protected float GetCorrectionMoveSpeed() => CorrectSpeed(m_moveSpeed);
    protected float GetCorrectionOldMoveSpeed() => CorrectSpeed(m_oldMoveSpeed);

    float CorrectSpeed(int speed) => speed * m_moveSpeedScale / 10000f / 100f;

    void MoveByMySpeed()
    {
        if (m_moveSpeed > 0) MoveForward(GetCorrectionMoveSpeed());
        else if (m_moveSpeed < 0) MoveBack(-GetCorrectionMoveSpeed());
        else PlaceOnRoute(Math.Abs(GetCorrectionOldMoveSpeed()));
    }

    /// <summary>Moves the character to the place that its counters describe, through all points on the way.</summary>
    /// <param name="speed">In field units for each step, above 0.</param>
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

    /// <summary>Counts the time of a jump. False while the character can't be seen.</summary>
    bool Warp(cMapPointData1 point)
    {
        IsOffField = m_moveWaitCounter < point.WaitCount;
        UpdateActiveCollider(!IsOffField);
        return !IsOffField;
    }

    /// <summary>
    /// Walks towards a point. True when the step leads beyond it; the rest counts for the next part of the way.
    /// </summary>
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
            // A character that was pushed back doesn't wait a second time.
            m_moveWaitCounter = m_moveRoute[m_nowRouteIndex].WaitCount;
        }
        if (!HasMoveNext) m_moveCounter = 0;
    }

    /// <summary>Walks backwards. A jump or the first point ends that.</summary>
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

    /// <summary>The length of a way is its longer side, so diagonal ways are walked faster.</summary>
    protected static float GetBigGap(Vector2 gap) => Math.Max(Math.Abs(gap.X), Math.Abs(gap.Y));

    protected void ShowMoveMotion(bool isWalking)
    {
        if (CharacterState.GetData(m_actionState).moveChangeMotionPossible)
            ChangeAnimation(isWalking ? CharacterState.Type.Move : CharacterState.Type.Wait);
    }

    void AbilityActionEntryPoint() => ExecuteAndForget(Trigger.EntryPoint, Call());
}
