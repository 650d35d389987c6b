/*
 * Checks whom a missile hurts, by the life that enemies have lost after a number of steps. Shoot
 * lets m_unit fire at an enemy, and TestField.Steps then moves the missile and settles the damage.
 * Each hit takes 10, the power of the unit, so a loss also tells the number of hits. The test with
 * the stopped clock calls the HeldAction methods of the managers itself, because Steps runs their
 * ordinary actions.
 */
namespace kvo.battle.tests;

/// <summary>Missiles of a unit with power 10 in the middle of the field.</summary>
public sealed class MissileHitTests
{
    readonly TestField m_field = new();
    readonly Player m_unit;

    /// <summary>
    /// The interval of 100,000 steps is far longer than a test runs, so the unit's own attacks
    /// don't mix with the losses from its missiles.
    /// </summary>
    public MissileHitTests() =>
        m_unit = m_field.Unit(
            m_field.Point(1, 0, 0), TestField.Record(power: 10, attackInterval: 100_000, blockNum: 0));

    [Fact]
    public void A_missile_follows_its_target_and_its_blast_hits_other_enemies_too()
    {
        var (target, near, far) = (m_field.Foe(3), m_field.Foe(4.4f), m_field.Foe(9));
        Shoot(Ball(), target);
        // The target walks 10 * 0.1 = 1 to the right while the missile is in the air. That brings
        // it within 0.4 of the second enemy, so the blast reaches both only if the missile has
        // followed.
        m_field.Steps(10, _ => target.SetPosition(target.GetPosition() + new Vector2(0.1f, 0)));
        Assert.Equal((0, 0), (target.Loss(), near.Loss()));

        m_field.Steps(20);
        Assert.Equal((10, 10, 0), (target.Loss(), near.Loss(), far.Loss()));
    }

    /// <summary>
    /// A target number of 0 sets no limit, so all four are hit. The missile is aimed at the second
    /// enemy rather than the nearest, so with a limit of 1 it shows that the target comes first.
    /// </summary>
    [Theory, InlineData(0, 4), InlineData(3, 3), InlineData(1, 1)]
    public void The_target_of_a_missile_is_one_of_those_that_it_can_hit(int targetNum, int expected)
    {
        Enemy[] foes = [m_field.Foe(2), m_field.Foe(2.1f), m_field.Foe(2.2f), m_field.Foe(2.3f)];
        Shoot(Ball(), foes[1]).SetTargetNum(targetNum);
        m_field.Steps(30);
        Assert.Equal((10, expected), (foes[1].Loss(), foes.Count(static foe => foe.Loss() == 10)));
    }

    [Fact]
    public void A_missile_without_its_target_explodes_where_the_target_was()
    {
        var (target, near) = (m_field.Foe(3, change: static card => card.life = 1), m_field.Foe(3.2f));
        var missile = Shoot(Ball(), target);
        m_field.Steps(2);
        target.ChangeLife(0);
        m_field.Steps(1);
        // Hidden doesn't mean finished: the blast still hurts the neighbour in the steps after
        // this.
        Assert.True(missile.IsHidden);

        m_field.Steps(30);
        Assert.Equal(10, near.Loss());
    }

    [Fact]
    public void A_beam_ends_at_the_first_enemy()
    {
        // The first enemy is slightly beside the line to the second, at which the beam is aimed,
        // and still stops it.
        var (first, second) = (m_field.Foe(2, 0.1f), m_field.Foe(4));
        var beam = new cMissileData
        {
            speed = 100, activeTime = 12, damageDuration = 5, blastShape = eRangeShape.Laser,
            landHitType = eDamageCalcType.Ignore, blastHitType = eDamageCalcType.Ignore,
        };
        Shoot(beam, second);
        m_field.Steps(12);

        // The beam reaches the enemy in its second step and hits at once, again after five steps, and once more
        // directly after that.
        Assert.Equal((10 * 5, 0), (first.Loss(), second.Loss()));
    }

    [Fact]
    public void Only_new_missiles_fly_while_the_clock_stands_still()
    {
        var (old, late) = (m_field.Foe(2), m_field.Foe(2, 2));
        Shoot(Ball(), old);
        m_field.Steps(1);
        m_field.Battle.Loop.IsTimeStopped = true;
        // The older missile is still in flight, but it doesn't count as one that may move now.
        Assert.False(m_field.Battle.MissileManager.IsEnableDoingMissile);

        Shoot(Ball(), late);
        Assert.True(m_field.Battle.MissileManager.IsEnableDoingMissile);
        for (int step = 0; step < 30; step++)
        {
            // The missiles go first, so that a hit of this round is settled in the same round.
            m_field.Battle.MissileManager.HeldAction();
            m_field.Battle.DamageCalcManager.HeldAction();
        }
        Assert.Equal((0, 10), (old.Loss(), late.Loss()));

        // The older missile was held and not dropped: it reaches its target once the clock runs
        // again.
        m_field.Battle.Loop.IsTimeStopped = false;
        m_field.Steps(30);
        Assert.Equal(10, old.Loss());
    }

    /// <summary>A missile whose blast reaches one field unit.</summary>
    static cMissileData Ball() => new()
    {
        speed = 20, blastShape = eRangeShape.Circle, blastRange = 50,
        landHitType = eDamageCalcType.Ignore, blastHitType = eDamageCalcType.Ignore,
    };

    Missile Shoot(cMissileData row, Enemy target)
    {
        // Gives enemies that were created just before a step on the field. The missile is added
        // after it, so the steps that a test counts begin with its flight.
        m_field.Steps(1);
        var missiles = m_field.Battle.MissileManager;
        var hit = new DamageCalculator(m_unit, null);
        var missile = missiles.CreateMissile(row, hit, m_unit.GetPosition(), target, m_unit.ObjectType);
        missiles.AddMissile(missile);
        return missile;
    }
}
