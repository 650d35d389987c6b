namespace kvo.battle;

/// <summary>An arrow, a stone or a spell: it follows its target, hits it, and explodes a moment later.</summary>
public sealed class NormalMissile(GameSystem battle) : Missile(battle)
{
    const int FlyBack = 1;

    int m_giveupTrackingTime;

    /// <summary>
    /// The time between the landing and the blast. It is as long as the delay of the landing's own hit.
    /// </summary>
    int m_blastWaitTime;
    int m_blastWaitCounter;

    protected override bool IsTracking => m_state != State.ReturnShotPos;

    internal override void Shoot(
        int number, cMissileData row, DamageCalculator? hit, Vector2 shotPos, eBattleObjectType attackerGroup)
    {
        base.Shoot(number, row, hit, shotPos, attackerGroup);
        m_blastWaitTime = Battle.Setup.Tables.EffectInfoTable.GetData(row.landEffect)?.damageDelay ?? 0;
        m_blastWaitCounter = 0;
    }

    protected override void AfterAim()
    {
        const float MinSteps = 5f * Clock.FramesPerSecond, Rate = 2f;

        base.AfterAim();
        m_giveupTrackingTime = StableMath.ToInt(MathF.Max(MinSteps, GetFlightTime() * Rate));
    }

    protected override bool IsLanding() => Speed <= 0f || IsWithinStep();

    protected override bool IsLaunchEnd() => m_elapsedTime == m_giveupTrackingTime;

    protected override void Landing()
    {
        if (Speed <= 0f) Position = TargetPos;
        if (m_blastWaitCounter == 0) Land();
        if (m_blastWaitCounter++ < m_blastWaitTime) return;

        LandingBlast();
        CreateDamageFields();
        if (Row.finalAction == 0) m_state = State.LaunchEnd;
        else if (Row.finalAction == FlyBack)
        {
            m_state = State.ReturnShotPos;
            TargetPos = ShotPos;
        }
    }

    void Land()
    {
        if (m_target is not null && m_landHit is not null)
            Battle.DamageCalcManager.Add(m_landHit.AddBlocker(m_target));
        else PlayEffect(Row.landEffect, TargetPos);
    }
}
