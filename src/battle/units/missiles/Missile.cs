namespace kvo.battle;

/// <summary>
/// A shot on its way: it waits, flies, lands, and may leave a blast and burning ground behind. It carries two hits, one for
/// whom it was shot at and one for whoever stands around him.
/// </summary>
/// <remarks>
/// A kind says in <see cref="IsLanding"/> when it has arrived and in <see cref="Landing"/> what it does there. Where it is seen
/// may differ from where it is: see <see cref="Lift"/>.
/// </remarks>
public abstract partial class Missile
{
    public enum State
    {
        None = 0,
        Launching = 1,
        LaunchEnd = 2,
        ReturnShotPos = 3,
        Lost = 4,
    }

    protected readonly GameSystem m_battle;

    /// <summary>Field units in a step.</summary>
    protected readonly float m_speed;
    protected State m_state = State.Launching;

    /// <summary>Steps of flight.</summary>
    protected int m_elapsedTime;
    int m_shotWaitTime;

    protected Missile(GameSystem battle, cMissileData row, Vector2 shotPos, eBattleObjectType attackerGroup)
    {
        m_battle = battle;
        Row = row;
        m_speed = row.speed / 100f * battle.SizeRate;
        m_shotWaitTime = row.shotWaitTime;
        m_attackerGroup = attackerGroup;
        ShotPos = shotPos;
        Position = shotPos;
    }

    public cMissileData Row { get; }
    public Vector2 ShotPos { get; }
    public Vector2 Position { get; protected set; }

    /// <summary>Where it flies to.</summary>
    public Vector2 TargetPos { get; protected set; }

    /// <summary>Nobody sees it any more, but it flies on and lands.</summary>
    public bool IsHidden { get; private set; }

    /// <summary>It was shot while the clock stood still, and flies until it goes on.</summary>
    internal bool IsOfHold { get; set; }

    public State GetState() => m_state;

    /// <summary>It has arrived.</summary>
    protected abstract bool IsLanding();

    /// <summary>In every step in which it has arrived, until it ends.</summary>
    protected abstract void Landing();

    /// <summary>Its flight is over, whether or not it has arrived.</summary>
    protected abstract bool IsLaunchEnd();

    /// <summary>What happens then, once.</summary>
    protected virtual void LaunchEnd() { }

    /// <summary>In every step after that: it is gone.</summary>
    protected virtual bool IsLost() => true;

    /// <summary>It follows whom it was shot at.</summary>
    protected abstract bool IsTracking { get; }

    /// <summary>One step.</summary>
    internal void Action()
    {
        if (m_shotWaitTime > 0)
        {
            Track();
            if (m_speed <= 0f) Position = TargetPos;
            m_shotWaitTime--;
            return;
        }

        m_elapsedTime++;
        switch (m_state)
        {
            case State.Launching: Fly(); break;
            case State.LaunchEnd when IsLost(): m_state = State.Lost; break;
            case State.ReturnShotPos: FlyBack(); break;
        }
    }

    /// <summary>Somebody is gone. If it was shot at him, it goes on to where he was.</summary>
    internal void LoseTarget(BattleObject target)
    {
        if (m_target != target) return;

        m_target = null;
        if (!Row.lostInvalid) IsHidden = true;
    }

    /// <summary>The next step's way. The longer side is as long as the speed, so slanting ways are quicker.</summary>
    protected Vector2 GetMovePos()
    {
        Track();
        if (IsWithinStep()) return Vector2.Zero;

        float x = TargetPos.X - Position.X, y = TargetPos.Y - Position.Y;
        return MathF.Abs(x) >= MathF.Abs(y)
            ? new(x < 0f ? -m_speed : m_speed, y * m_speed / MathF.Abs(x))
            : new(x * m_speed / MathF.Abs(y), y < 0f ? -m_speed : m_speed);
    }

    protected bool IsWithinStep()
    {
        float x = TargetPos.X - Position.X, y = TargetPos.Y - Position.Y;
        return x * x + y * y <= m_speed * m_speed;
    }

    void Fly()
    {
        Position += GetMovePos();
        if (IsLanding()) Landing();
        if (!IsLaunchEnd()) return;

        m_state = State.LaunchEnd;
        LaunchEnd();
    }

    void FlyBack()
    {
        Position += GetMovePos();
        if (m_speed <= 0f || IsWithinStep()) m_state = State.Lost;
    }
}
