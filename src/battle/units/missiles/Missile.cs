namespace kvo.battle;

/// <summary>
/// A shot on its way: it waits, flies, lands, and may leave a blast and burning ground behind. It carries two hits,
/// one for whom it was shot at and one for whoever stands around him.
/// </summary>
/// <remarks>
/// A kind says in <see cref="IsLanding"/> when it has arrived and in <see cref="Landing"/> what it does there. Where
/// it is seen may differ from where it is: see <see cref="Lift"/>. Missiles are used again after they have ended:
/// whoever shows one looks at its <see cref="Number"/>, too.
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

    /// <summary>Steps of flight.</summary>
    protected int m_elapsedTime;
    int m_shotWaitTime;

    protected GameSystem Battle => battle;

    /// <summary>Of its shot, among all of the battle.</summary>
    public int Number { get; private set; }

    public cMissileData Row { get; private set; } = null!;

    /// <summary>Field units in a step.</summary>
    protected float Speed { get; private set; }
    public Vector2 ShotPos { get; private set; }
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

    /// <summary>Begins a new shot. It is aimed next.</summary>
    /// <param name="hit">What it does to whom it meets; it is used up. Null for a shot that is only seen.</param>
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

    /// <summary>One step.</summary>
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
