/*
 * Places one attacking unit among enemies on a TestField and checks whom its AttackData targets,
 * hits, heals and blocks. The tests that strike share one path: Prepare runs a step to fill the
 * lists of fighters in reach, LockOnTarget picks the targets, Attack strikes, and one more step
 * lets the damage count. Distances in the data are hundredths of a field unit, so the reach of 500
 * covers every foe placed here. The blocking tests skip the blow and drive the block list
 * directly.
 */
namespace kvo.battle.tests;

/// <summary>An attack of a unit in the middle of the field that reaches everybody.</summary>
public sealed class AttackDataTests
{
    readonly TestField m_field = new();
    readonly Player m_unit;

    /// <summary>
    /// The interval of 100,000 is far longer than the few steps a test runs, so the counted blows
    /// are those that a test triggers. With blockNum 0 the unit brings no blocks of its own into
    /// the lists.
    /// </summary>
    public AttackDataTests() => m_unit = m_field.Unit(
        m_field.Point(1, 0, 0), TestField.Record(power: 10, attackRange: 500, attackInterval: 100_000, blockNum: 0));

    AttackData Attack => m_unit.AttackData;

    [Fact]
    public void The_targets_of_an_attack_are_chosen_when_the_hit_lands()
    {
        var (near, far) = (m_field.Foe(1), m_field.Foe(4));
        Prepare();
        Assert.True(m_unit.LockOnTarget());
        Assert.Same(near, Attack.LockTarget);

        // The near foe is out of reach during the blow and back before the damage counts. Since
        // Attack makes the choice, the far one takes the 10 although the near one was locked.
        near.SetPosition(new(50, 0));
        m_field.Steps(1);
        Attack.Attack(Vector2.Zero);
        near.SetPosition(new(1, 0));
        m_field.Steps(1);
        Assert.Equal((0, 10), (near.Loss(), far.Loss()));

        // After the blow the targets stay the same.
        Assert.Equal([far], Attack.LockTargetList);
    }

    [Fact]
    public void An_attack_on_blocked_enemies_still_hits_those_that_have_left_meanwhile()
    {
        var (first, second, later) = (m_field.Foe(1), m_field.Foe(2), m_field.Foe(3));
        Prepare();
        Attack.SetTargetType(eEngageType.Block);
        // This selector returns false for everybody, yet the lock below succeeds with the blocked
        // enemy as its target.
        Attack.SetSelectAttackTargetFunction(static _ => false);
        Attack.RegisterBlock(first, isMutual: true);
        Assert.True(m_unit.LockOnTarget());

        Attack.RegisterBlock(second, isMutual: true);
        Assert.Equal([first, second], Attack.LockTargetList);

        // From here the two lists part: releasing the first and blocking a later one changes
        // BlockList but not LockTargetList. isMutual also clears the enemy's side, which
        // IsBlocking shows.
        Attack.DeregisterBlock(first, isMutual: true);
        Attack.RegisterBlock(later, isMutual: true);
        Assert.Equal([first, second], Attack.LockTargetList);
        Assert.Equal([second, later], Attack.BlockList);
        Assert.False(first.IsBlocking);
    }

    /// <summary>
    /// Both numbers are added and then limited by the foes in reach: 3 + 5 gives 8, but only 4 are
    /// there. A sum of 0 makes the lock itself fail.
    /// </summary>
    [Theory]
    [InlineData(3, 5, 4)]                       // as many as there are
    [InlineData(2, 0, 2)]
    [InlineData(1, AttackData.TargetAll, 4)]
    [InlineData(0, 0, 0)]
    public void The_number_of_targets_grows_with_multiple_shots(int targetNum, int multiShotNum, int expected)
    {
        Enemy[] foes = [m_field.Foe(1), m_field.Foe(2), m_field.Foe(3), m_field.Foe(4)];
        Prepare();
        // Has to follow Prepare, which sets the number to 1.
        Attack.SetTargetNum(targetNum);
        Attack.SetMultiShotNum(multiShotNum);
        Assert.Equal(expected > 0, m_unit.LockOnTarget());

        Attack.Attack(Vector2.Zero);
        m_field.Steps(1);
        Assert.Equal(expected, foes.Count(static foe => foe.Loss() == 10));
    }

    [Fact]
    public void A_piercing_attack_also_hits_enemies_behind_the_target()
    {
        var (target, behind) = (m_field.Foe(2), m_field.Foe(3.4f));
        var (beside, farther) = (m_field.Foe(2.5f, 1), m_field.Foe(3.6f));
        var untouchable = m_field.Foe(3);
        untouchable.EnableActingInvincible();
        Prepare();
        // 150 reaches 1.5 behind the target at 2, so up to 3.5: the foe at 3.4 is hit, the one at
        // 3.6 is not, nor is the one standing 1 beside the line.
        Attack.SetPenetration(150, false);
        Assert.True(m_unit.LockOnTarget());

        Attack.Attack(Vector2.Zero);
        m_field.Steps(1);
        Assert.Equal((10, 10, 0, 0), (target.Loss(), behind.Loss(), beside.Loss(), farther.Loss()));
        Assert.Equal(0, untouchable.Loss());
    }

    /// <summary>
    /// A friend at full life is a target only if the healing limit is above zero; with any loss, a
    /// limit of 0 is enough.
    /// </summary>
    [Theory, InlineData(0, 0, false), InlineData(1, 0, true), InlineData(0, 10, true)]
    public void Healers_choose_only_units_that_they_can_heal(int loss, int healingLimit, bool expected)
    {
        var friend = m_field.Unit(m_field.Point(2, 1, 0));
        Prepare();
        friend.LifePoint.Minus(loss);
        Attack.SetHitType(eDamageCalcType.Heal);
        Attack.SetHealingLimit(healingLimit);
        Assert.Equal(expected, Attack.IsTarget(friend));
    }

    [Fact]
    public void A_unit_blocks_up_to_its_number_and_replaces_enemies_that_leave()
    {
        var (first, second, third) = (m_field.Foe(1), m_field.Foe(2), m_field.Foe(3));
        Attack.SetBlockNum(2);
        Attack.UpdateBlock([first, second, third]);
        Assert.Equal([first, second], Attack.BlockList);
        // Priority falls with the place in the block list, 2 for the first and 1 for the second; 0
        // means not blocked.
        Assert.Equal([2, 1, 0], new[] { first, second, third }.Select(Attack.GetBlockPriority));

        // The first is missing from this list and loses its place. The second keeps its own
        // despite the new order, and the third moves up behind it.
        Attack.UpdateBlock([third, second]);
        Assert.Equal([second, third], Attack.BlockList);

        // Enemies that another fighter blocks can't be released here.
        var secondAttack = new AttackData(m_unit, null);
        // There is room for five, but the second and third are still held by the other AttackData,
        // so only the first can be taken.
        secondAttack.SetBlockNum(5);
        secondAttack.UpdateBlock([first, second, third]);
        Assert.Equal([first], secondAttack.BlockList);
    }

    /// <summary>Updates everybody's lists of those who are within reach.</summary>
    void Prepare()
    {
        m_field.Steps(1);
        Attack.SetTargetNum(1);
    }
}
