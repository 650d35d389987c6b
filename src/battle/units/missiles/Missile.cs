namespace kvo.battle;

/// <summary>
/// A missile: it waits, flies, lands, and may leave a blast and burning ground. It has two hits, one for its target
/// and one for those around it.
/// </summary>
/// <remarks>
/// Derived classes decide in <see cref="IsLanding"/> when it has arrived, and in <see cref="Landing"/> what happens
/// then. It may be drawn above its place: see <see cref="Lift"/>. Objects are used again after they have ended, so
/// views also have to compare the <see cref="Number"/>.
/// </remarks>
public abstract partial class Missile(GameSystem battle)
{
    public enum State
    {
        None = 0,
        Launching = 1,
        LaunchEnd = 2,
        ReturnShotPos = 3,
        Lost = 4,
    }

    protected State m_state;

    /// <summary>The steps of the flight.</summary>
    protected int m_elapsedTime;
    int m_shotWaitTime;

    protected GameSystem Battle => battle;

    /// <summary>The number of the shot in this battle.</summary>
    public int Number { get; private set; }

    public cMissileData Row { get; private set; } = null!;

    /// <summary>In field units for each step.</summary>
    protected float Speed { get; private set; }
    public Vector2 ShotPos { get; private set; }
    public Vector2 Position { get; protected set; }

    /// <summary>The goal of the flight.</summary>
    public Vector2 TargetPos { get; protected set; }

    /// <summary>Whether it is invisible. It still flies on and lands.</summary>
    public bool IsHidden { get; private set; }

    /// <summary>Whether it was shot while the clock stood still. It only flies until the clock continues.</summary>
    internal bool IsOfHold { get; set; }

    public State GetState() => m_state;

    /// <summary>Whether it has arrived.</summary>
    protected abstract bool IsLanding();

    /// <summary>Called in every step from its arrival to its end.</summary>
    protected abstract void Landing();

    /// <summary>Whether its flight is over, even if it hasn't arrived.</summary>
    protected abstract bool IsLaunchEnd();

    /// <summary>Called once at the end of the flight.</summary>
    protected virtual void LaunchEnd() { }

    /// <summary>Called in every step after that. True when the missile has ended.</summary>
    protected virtual bool IsLost() => true;

    /// <summary>Whether it follows its target.</summary>
    protected abstract bool IsTracking { get; }

    /// <summary>Begins a new shot, which gets its target afterwards.</summary>
    /// <param name="hit">The hit for those whom it meets. It belongs to the missile from now on. Null for a missile
    /// that is only shown.</param>
    internal virtual void Shoot(
        int number, cMissileData row, DamageCalculator? hit, Vector2 shotPos, eBattleObjectType attackerGroup)
    {
        Number = number;
        Row = row;
        Speed = row.speed / 100f * battle.SizeRate;
        ShotPos = shotPos;
        Position = shotPos;
        IsHidden = false;
        m_state = State.Launching;
        m_elapsedTime = 0;
        m_shotWaitTime = row.shotWaitTime;
        m_target = null;
        Load(hit, attackerGroup);
    }

    /// <summary>Counts one step.</summary>
    internal void Action()
    {
        if (m_shotWaitTime > 0)
        {
            Track();
            if (Speed <= 0f) Position = TargetPos;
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

    /// <summary>Called when a fighter has left. A missile with this target flies on to the last place.</summary>
    internal void LoseTarget(BattleObject target)
    {
        if (m_target != target) return;

        m_target = null;
        if (!Row.lostInvalid) IsHidden = true;
    }

    /// <summary>
    /// The movement of the next step. Its longer side is as long as the speed, so diagonal ways are faster.
    /// </summary>
    protected Vector2 GetMovePos()
    {
        Track();
        if (IsWithinStep()) return Vector2.Zero;

        float x = TargetPos.X - Position.X, y = TargetPos.Y - Position.Y;
        return MathF.Abs(x) >= MathF.Abs(y)
            ? new(x < 0f ? -Speed : Speed, y * Speed / MathF.Abs(x))
            : new(x * Speed / MathF.Abs(y), y < 0f ? -Speed : Speed);
    }

    protected bool IsWithinStep()
    {
        float x = TargetPos.X - Position.X, y = TargetPos.Y - Position.Y;
        return x * x + y * y <= Speed * Speed;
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
        if (Speed <= 0f || IsWithinStep()) m_state = State.Lost;
    }
}
