/*
 * Checks how long buffs and similar effects last and how large they are. A talent acts and returns
 * an executor; clearing the executor ends the talent, but a buff with its own duration can outlive
 * it. Values are mostly read after a further step of the field, so a test that changes the order
 * of Clear, Steps and the assertion checks something else.
 */
using Range = kvo.database.TalentDefine.RangeType;
using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle.tests;

public class BuffActionTests
{
    const int PowerActualPlus = (int)eBuffType.PowerActualPlus;

    readonly TestField m_field = new();
    readonly Player m_owner;
    readonly Player m_friend;

    public BuffActionTests()
    {
        m_owner = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(power: 100));
        m_friend = m_field.Unit(m_field.Point(2, 9, 0), TestField.Record(power: 100));
    }

    // The friend is out of reach, so that only a buff for everybody affects it.
    [Theory]
    [InlineData(Range.Owner, 0, 130, 100, 100)]
    [InlineData(Range.Owner, 50, 130, 100, 130)]
    [InlineData(Range.Owner, -1, 130, 100, 130)]
    [InlineData(Range.FriendAll, 0, 130, 130, 100)]
    [InlineData(Range.FriendInRange, 0, 130, 100, 100)]
    public void A_buff_lasts_for_its_duration_or_as_long_as_its_talent(
        Range range, int duration, int owner, int friend, int ownerAfterTheTalent)
    {
        // A duration of 0 ties the buff to the talent, so Clear takes the 30 away. With 50 or -1
        // it remains, since only two steps pass. FriendInRange includes the owner itself.
        var executor = TestTalent.Create(PowerActualPlus, range, [30], [duration]).Act(m_owner.Call());
        m_field.Steps(1);
        Assert.Equal((owner, friend), (m_owner.Power, m_friend.Power));

        executor.Clear();
        m_field.Steps(1);
        Assert.Equal((ownerAfterTheTalent, 100), (m_owner.Power, m_friend.Power));
    }

    [Fact]
    public void A_talent_can_strengthen_the_buff_of_a_circle_with_the_units_attribute()
    {
        // Both talents must share this option, and the strengthening one must act first: it leaves
        // its 150 percent there, and the buff then gives 30 * 150 / 100 = 45.
        var option = new TalentOption();
        TestTalent.Create(Type.ChangeMatchAttributeBuff, Range.Owner, [150]).Act(m_owner.Call(option: option));
        TestTalent.Create(PowerActualPlus, Range.Owner, [30]).Act(m_owner.Call(option: option));
        m_field.Steps(1);
        Assert.Equal(145, m_owner.Power);
    }

    /// <summary>
    /// Kind 0 takes the value as the life of the barrier. Kind 1 takes a percentage of the life of
    /// 1000, so 10 gives 100. Kind 2 uses another base, since half of the life would be 500. An
    /// unknown kind gives no barrier.
    /// </summary>
    [Theory, InlineData(0, 70, 70), InlineData(1, 10, 100), InlineData(2, 50, 50), InlineData(9, 50, 0)]
    public void A_barrier_can_depend_on_the_values_of_the_fighter_that_gives_it(int kind, int value, int expected)
    {
        TestTalent.Create(Type.AddBarrier, Range.Owner, [kind], [value]).Act(m_owner.Call());
        Assert.Equal(expected, m_owner.Barrier.Life);
    }

    [Fact]
    public void Immortality_ends_with_its_talent_and_then_heals()
    {
        var executor = TestTalent.Create(Type.Immortal, Range.Owner, [-1], [20]).Act(m_owner.Call());
        m_owner.Damage(5000, null);
        // The blow is far above the life of the unit, yet 1 remains while the talent runs.
        Assert.Equal(1, m_owner.Life);

        executor.Clear();
        m_field.Steps(1);
        // The end of the talent heals 20 percent of 1000, so 1 becomes 201. The same blow then
        // kills, which shows that the protection is gone.
        Assert.Equal(201, m_owner.Life);
        m_owner.Damage(5000, null);
        Assert.True(m_owner.IsDead);
    }

    [Fact]
    public void A_talent_can_paralyse_its_owner_when_it_ends()
    {
        var executor = TestTalent.Create(Type.FinishedParalyze, Range.Owner, [10]).Act(m_owner.Call());
        m_field.Steps(1);
        Assert.False(m_owner.Status.IsStun);

        // The stun is brought about by the end of the talent, not by its start.
        executor.Clear();
        m_field.Steps(1);
        Assert.True(m_owner.Status.IsStun);
    }
}
