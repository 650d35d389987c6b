namespace kvo.battle.tests.texts;

/// <summary>Effects that are only visible in a fight.</summary>
sealed partial class Reading
{
    const int FightSteps = 400;

    /// <summary>Checks how long the first target of a blow is stunned, if it isn't hit again.</summary>
    void StunByBlow(double seconds)
    {
        var fight = m_begin(true).With.Meet();
        int stunned = 0;
        for (int step = 0; step < FightSteps; step++)
        {
            fight.Step();
            bool isStunned = fight.All[Cast.FirstFoe].Status.IsStun;
            if (isStunned) stunned++;
            else if (stunned > 0) break;
        }
        if (Math.Abs(stunned / 30.0 - seconds) > SecondsTolerance)
            Faults.Add($"stuns for {stunned / 30.0:0.0} s, told {seconds}");
    }

    /// <summary>Counts the blows until the owner in the second battle attacks for the second time.</summary>
    void CountBlows(int count)
    {
        var (fight, twin) = Fight();
        int blows = 0, usual = 0;
        for (int step = 0; step < FightSteps && usual < 2; step++)
        {
            if (IsHurtInStep(twin)) usual++;
            if (usual < 2 && IsHurtInStep(fight)) blows++;
        }
        if (blows != count) Faults.Add($"hits {blows} times, told {count}");
    }

    void HurtMore()
    {
        var (fight, twin) = Fight();
        int hurt = CountHurt(fight), usual = CountHurt(twin);
        if (hurt <= usual) Faults.Add($"hurts {hurt}, as usual");
    }

    void Reflect(int percent)
    {
        const int Power = 100;
        var fight = m_begin(false).With;
        fight.Step();
        var foe = fight.All[Cast.FirstFoe];
        int life = foe.Life;
        var hit = new DamageCalculator(foe, fight.Owner);
        hit.SetHitType(eDamageCalcType.Ignore);
        hit.SetPower(Power);
        fight.Battle.DamageCalcManager.Add(hit);
        fight.Step();
        fight.Step();
        if (life - foe.Life != Power * percent / 100)
            Faults.Add($"gives back {life - foe.Life} of {Power}, told {percent} %");

        // Healing isn't an attack.
        var healer = fight.All[Cast.Friend];
        life = healer.Life;
        Hit(fight, healer, fight.Owner, eDamageCalcType.Heal);
        if (healer.Life != life) Faults.Add($"takes {life - healer.Life} from its healer");
    }

    /// <summary>Checks that the owner can't die as long as the skill lasts, and no longer.</summary>
    void Survive()
    {
        var fight = m_begin(false).With;
        int steps = 0;
        for (; steps < FightSteps && !fight.Owner.IsDead; steps++)
        {
            fight.Step();
            fight.Owner.Damage(1_000_000, null);
        }
        if (Math.Abs(steps / 30.0 - m_seconds!.Value) > SecondsTolerance)
            Faults.Add($"lives for {steps / 30.0:0.0} s, told {m_seconds}");
    }

    /// <summary>
    /// Begins a fight in both battles. The owners block an enemy, so that even those without a reach attack.
    /// </summary>
    (Cast With, Cast Without) Fight()
    {
        var (with, without) = m_begin(true);
        return (with.Meet(), without.Meet());
    }

    static bool IsHurtInStep(Cast cast)
    {
        int life = cast.All[Cast.FirstFoe].Life;
        cast.Step();
        return cast.All[Cast.FirstFoe].Life < life;
    }

    /// <summary>Counts those who were hurt by the owner's first blow.</summary>
    static int CountHurt(Cast cast)
    {
        int hurt = 0;
        for (int step = 0; step < FightSteps && hurt == 0; step++)
        {
            cast.Step();
            hurt = cast.All[Cast.FirstFoe..].Count(static foe => foe.Life < foe.MaxLife);
        }
        return hurt;
    }
}
