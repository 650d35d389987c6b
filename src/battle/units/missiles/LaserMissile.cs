namespace kvo.battle;

/// <summary>
/// A beam from the shooter to its present end. It stops at the first fighter that it meets, and hits that one for as
/// long as it lasts. Then it disappears from behind.
/// </summary>
public sealed class LaserMissile(GameSystem battle) : Missile(battle)
{
    BattleObject? m_beforeTarget;
    Vector2 m_landingPos;

    /// <summary>The steps since the last hit on the same target.</summary>
    int m_damageDuration;

    public Vector2 Tail { get; private set; }
    public Vector2 Head { get; private set; }

    /// <summary>It keeps its direction when the target moves.</summary>
    protected override bool IsTracking => false;
    protected override int LandEffect => 0;

    internal override void Shoot(
        int number, cMissileData row, DamageCalculator? hit, Vector2 shotPos, eBattleObjectType attackerGroup)
    {
        base.Shoot(number, row, hit, shotPos, attackerGroup);
        Tail = shotPos;
        Head = shotPos;
        m_beforeTarget = null;
        m_damageDuration = 0;
    }

    protected override bool IsLanding()
    {
        Head = Speed <= 0f ? TargetPos : Position;
        m_target = FindNearest();
        return m_target is not null;
    }

    protected override void Landing()
    {
        m_landingPos = new(m_target!.GetPosition().X, TargetPos.Y);
        Head = m_landingPos;
        if (m_target != m_beforeTarget)
        {
            m_damageDuration = 0;
            m_beforeTarget = m_target;
        }

        // The first step also hits, so there are always two hits in a row.
        bool isHit = m_damageDuration == 0;
        if (++m_damageDuration >= Row.damageDuration)
        {
            m_damageDuration = 0;
            isHit = true;
        }
        if (isHit) Hit(m_target);
    }

    protected override bool IsLaunchEnd() => Row.activeTime != -1 && m_elapsedTime >= Row.activeTime;

    protected override void LaunchEnd()
    {
        m_elapsedTime = 0;
        if (IsLanding()) Head = TargetPos = m_landingPos;
        Position = ShotPos;
    }

    protected override bool IsLost()
    {
        // The length of the beam at its end, in field units.
        const float Rest = 1f;

        Position += GetMovePos();
        Tail = Position;
        var way = TargetPos - Tail;
        return Speed <= 0f || IsWithinStep() || way.X * way.X + way.Y * way.Y <= Rest * Rest;
    }

    BattleObject? FindNearest()
    {
        var (center, size) = ((Tail + Head) / 2f, Vector2.Abs(Head - Tail));
        BattleObject? nearest = null;
        float distance = float.MaxValue;
        foreach (var target in Battle.CollisionManager.GetInRangeBattleObjectByBounds(BlastGroup, center, size))
        {
            var way = target.GetPosition() - ShotPos;
            float square = way.X * way.X + way.Y * way.Y;
            if (square >= distance) continue;

            nearest = target;
            distance = square;
        }
        return nearest;
    }

    void Hit(BattleObject target)
    {
        if (m_landHit is not null) Battle.DamageCalcManager.Add(m_landHit.AddBlocker(target));
        PlayEffect(Row.landEffect, new(m_landingPos.X, (Tail.Y + Head.Y) / 2f));
    }
}
