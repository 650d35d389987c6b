namespace kvo.battle.tests.texts;

/// <summary>Tests single blows.</summary>
sealed partial class Reading
{
    const int ManyBlows = 400, Power = 1000;

    /// <summary>The tolerance for the share among many blows, in percent.</summary>
    const double ShareTolerance = 4;

    /// <summary>Checks that blows against this kind of target are stronger, and those against others aren't.</summary>
    void StrikeAt(string kind, double times)
    {
        var (with, without) = m_begin(false);
        double found = Strike(with, kind) / Strike(without, kind), others = Strike(with, "") / Strike(without, "");
        if (Math.Abs(found - times) > 0.01) Faults.Add($"{found:0.00} times at {kind}, stated {times}");
        if (others != 1) Faults.Add($"{others:0.00} times at others, whom the text doesn't name");
    }

    static double Strike(Cast cast, string kind)
    {
        if (kind == "味方") return -Hit(cast, cast.Owner, cast.All[Cast.Friend], eDamageCalcType.Heal);

        var target = cast.Foe(
            kind == "味方が止めている" ? Cast.FriendPlace : Vector2.UnitX,
            card =>
            {
                if (kind == "飛ぶ") Cast.Fly(card);
                else card.element = ElementOf(kind);
            },
            isBoss: kind == "ボス");
        cast.Step();
        return Hit(cast, cast.Owner, target, eDamageCalcType.Ignore);
    }

    /// <returns>The life that the target has lost.</returns>
    static double Hit(Cast cast, BattleObject by, BattleObject target, eDamageCalcType type)
    {
        int life = target.Life;
        var hit = new DamageCalculator(by, target);
        hit.SetHitType(type);
        hit.SetPower(Power);
        cast.Battle.DamageCalcManager.Add(hit);
        cast.Step();
        return life - target.Life;
    }

    /// <summary>Checks that this percentage of all blows is stronger.</summary>
    void StrikeOften(double percent, double times)
    {
        var fight = m_begin(true).With.Meet();
        bool heals = fight.Owner.HitType == eDamageCalcType.Heal;
        var target = fight.All[heals ? Cast.Friend : Cast.FirstFoe];
        List<int> blows = [];
        for (int step = 0; step < ManyBlows * 200 && blows.Count < ManyBlows; step++)
        {
            target.LifePoint.SetPercent(50);
            int life = target.Life;
            fight.Step();
            if (target.Life != life) blows.Add(heals ? target.Life - life : life - target.Life + Cast.FoeDefense);
        }
        double usual = blows.Min();
        double share = 100.0 * blows.Count(blow => Math.Abs(blow / usual - times) < 0.02) / ManyBlows;
        if (Math.Abs(share - percent) > ShareTolerance)
            Faults.Add($"{share:0.0} % of all blows are {times} times as strong, stated {percent:0.0} %");
    }

    /// <summary>Checks that this percentage of attacks is followed by another one.</summary>
    void StrikeAgain(double percent)
    {
        var fight = m_begin(true).With.Meet();
        var owner = fight.Owner;
        int attacks = 0;
        while (attacks < ManyBlows)
        {
            bool hasWaited = owner.ActionState == CharacterState.Type.Wait;
            fight.Step();
            if (hasWaited && owner.ActionState == CharacterState.Type.Attacking) attacks++;
        }
        double share = 100.0 * (owner.AttackTimes - attacks) / attacks;
        if (Math.Abs(share - percent) > ShareTolerance)
            Faults.Add($"strikes again after {share:0.0} % of all blows, stated {percent}");
    }

    /// <summary>
    /// Checks that a value is reduced by this much, however often the owner attacks, and for this long after the last
    /// blow.
    /// </summary>
    void Weaken(Fact what, double seconds, double percent)
    {
        const int Steps = 600;
        var (fight, twin) = (m_begin(true).With.Meet(), m_begin(false).Without);
        int steps = 0;
        double most = 0;
        for (int step = 0; step < Steps; step++)
        {
            fight.Step();
            double change = Changes.Of(fight.All[Cast.FirstFoe], twin.All[Cast.FirstFoe], what);
            if (Math.Abs(change) > Math.Abs(most)) most = change;
        }
        if (Math.Abs(most - percent) > Tolerance) Faults.Add($"{what} by up to {most:0.#}, stated {percent}");

        fight = m_begin(true).With.Meet();
        for (int step = 0; step < Steps; step++)
        {
            fight.Step();
            if (Changes.Of(fight.All[Cast.FirstFoe], twin.All[Cast.FirstFoe], what) != 0)
            {
                steps++;
                fight.Owner.Evacuate(isPseudo: false);
            }
            else if (steps > 0) break;
        }
        if (Math.Abs(steps / 30.0 - seconds) > SecondsTolerance)
            Faults.Add($"{what} for {steps / 30.0:0.0} s, stated {seconds}");
    }

    /// <summary>Checks for a blow at the owner's arrival, and further ones after this many seconds.</summary>
    void StrikeInTime(double seconds, int percent)
    {
        var cast = m_begin(false).With;
        var bird = cast.Foe(Vector2.UnitX, Cast.Fly);
        cast.Step();
        int blow = cast.Owner.Power * percent / 100 - Cast.FoeDefense;
        cast.Owner.ExecuteAndForget(Trigger.Summon, cast.Owner.Call());
        cast.Step();
        if (Cast.FoeLife - bird.Life != blow) Faults.Add($"{Cast.FoeLife - bird.Life} at once, stated {blow}");

        int steps = 0;
        while (steps++ < m_steps && Cast.FoeLife - bird.Life == blow) cast.Step();
        if (Cast.FoeLife - bird.Life != 2 * blow || Math.Abs((steps + Cast.Begun) / 30.0 - seconds) > SecondsTolerance)
            Faults.Add($"again after {steps / 30.0:0.0} s, stated {seconds}");
    }

    void TakeBlow(string attribute, double percent)
    {
        var (with, without) = Begin();
        Cure(with);
        Cure(without);
        foreach (string kind in new[] { attribute, "" }.Distinct())
        {
            double found = 100 - 100 * Take(with, kind) / Take(without, kind);
            double stated = kind == attribute ? percent : 0;
            if (Math.Abs(found - stated) > 1) Faults.Add($"takes {found:0.#} % less from \"{kind}\", stated {stated}");
        }
    }

    static double Take(Cast cast, string kind)
    {
        var foe = cast.Foe(new(5, 0), card => card.element = ElementOf(kind));
        cast.Owner.LifePoint.SetPercent(100);
        return Hit(cast, foe, cast.Owner, eDamageCalcType.Ignore);
    }

    void Dodge(double percent)
    {
        var cast = m_begin(false).With;
        int missed = 0;
        for (int blow = 0; blow < ManyBlows; blow++)
        {
            cast.Owner.LifePoint.SetPercent(100);
            if (Hit(cast, cast.All[Cast.FirstFoe], cast.Owner, eDamageCalcType.Ignore) == 0) missed++;
        }
        double share = 100.0 * missed / ManyBlows;
        if (Math.Abs(share - percent) > ShareTolerance) Faults.Add($"dodges {share:0.0} %, stated {percent}");
    }

    /// <summary>Checks that the owner survives once, and not a second time.</summary>
    void StandUp(double percent)
    {
        var owner = m_begin(false).With.Owner;
        owner.Damage(int.MaxValue, null);
        if (Math.Abs(owner.LifePercent - percent) > 1)
            Faults.Add($"stands up with {owner.LifePercent} %, stated {percent}");

        owner.Damage(int.MaxValue, null);
        if (!owner.IsDead) Faults.Add("stands up again and again");
    }

    static int ElementOf(string kind) => kind == "" ? 0 : 1 + "火水風光闇".IndexOf(kind[0], StringComparison.Ordinal);
}
