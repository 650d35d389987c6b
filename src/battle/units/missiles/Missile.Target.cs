namespace kvo.battle;

/// <summary>The target of a missile, and its visible way.</summary>
public abstract partial class Missile
{
    protected BattleObject? m_target;

    /// <summary>The ground below the target, which is the middle of the blast.</summary>
    Vector2 m_targetFootPos;

    /// <summary>The flight time at the beginning. The arc follows a moving target but keeps its shape.</summary>
    float m_firstFlightTime;
    float m_peak;

    /// <summary>How far above its place it is drawn.</summary>
    public float Lift
    {
        get
        {
            float time = GetFlightTime();
            if (Row.trajectory != eMissileTrajectory.Arrow) return 0f;
            if (m_firstFlightTime <= 0f || m_elapsedTime >= time) return 0f;

            float height = time / m_firstFlightTime * m_peak / 2f;
            float fromMiddle = 2f * m_elapsedTime / time - 1f;
            return height - fromMiddle * fromMiddle * height;
        }
    }

    internal void AimAt(BattleObject target)
    {
        m_target = target;
        TakeTargetPos(target);
        AfterAim();
    }

    internal void AimAt(Vector2 place)
    {
        TargetPos = place;
        m_targetFootPos = place;
        AfterAim();
    }

    protected virtual void AfterAim()
    {
        // In field units. The arc to a closer target is flatter.
        const float FullArcDistance = 3f;

        m_firstFlightTime = GetFlightTime();
        m_peak = MathF.Min(GetDistance(), FullArcDistance) * (Row.highestPoint / 100f);
    }

    /// <summary>The longer side of the whole way.</summary>
    protected float GetDistance() => MathF.Max(MathF.Abs(TargetPos.X - ShotPos.X), MathF.Abs(TargetPos.Y - ShotPos.Y));

    /// <summary>The steps for the whole way; 0 if it arrives at once.</summary>
    protected float GetFlightTime() => Speed <= 0f ? 0f : GetDistance() / Speed;

    void Track()
    {
        if (m_target is not null && IsTracking) TakeTargetPos(m_target);
    }

    void TakeTargetPos(BattleObject target)
    {
        m_targetFootPos = target.GetPosition();
        var bone = Row.targetBone == eBoneType.None ? eBoneType.Target : Row.targetBone;
        TargetPos = m_targetFootPos + target.GetBonePosition(bone) * battle.SizeRate;
    }
}
