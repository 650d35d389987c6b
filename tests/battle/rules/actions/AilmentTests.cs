/*
 * Checks how harmful effects land on a unit: build-up, resistance, duration and the rule for a
 * repeated effect. The tests create a talent for an eBuffType, let m_owner act on m_target, and
 * read the buffs, status or random state of the target. Resistances have to be set before the
 * talent acts, because they enter into its result.
 */
using Range = kvo.database.TalentDefine.RangeType;
using Resistance = kvo.battle.CharacterStatusResistance.Type;

namespace kvo.battle.tests;

public class AilmentTests
{
    readonly TestField m_field = new();
    readonly Player m_owner;
    readonly Player m_target;

    public AilmentTests()
    {
        m_owner = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(power: 0));
        m_target = m_field.Unit(m_field.Point(2, 1, 0), TestField.Record(power: 0));
    }

    [Fact]
    public void Several_stuns_add_up_until_one_works()
    {
        // A resistance of 25 leaves 60 * 75 / 100 = 45 of each hit. The sum is kept on the target,
        // and the stun starts once it has reached 100, here with the third hit.
        m_target.Status.Resistance.Set(Resistance.Stun, 25);
        var stun = TestTalent.Create((int)eBuffType.Stun, Range.Guest, [60], [100]);

        stun.Act(m_owner.Call(m_target)); // 45
        stun.Act(m_owner.Call(m_target)); // 90
        Assert.Null(m_target.GetStatusBuff(CharacterStatus.Type.Stun));
        stun.Act(m_owner.Call(m_target)); // 135
        Assert.NotNull(m_target.GetStatusBuff(CharacterStatus.Type.Stun));
    }

    /// <summary>
    /// 100 steps less 25 percent are 75. A duration given as 0 still makes a buff with the time 0,
    /// but 3 steps less 99 percent come to nothing and make no buff.
    /// </summary>
    [Theory, InlineData(100, 25, 75), InlineData(0, 25, 0), InlineData(3, 99, null)]
    public void Resistance_shortens_a_stun(int steps, int resistance, int? expected)
    {
        m_target.Status.Resistance.Set(Resistance.StunTerminal, resistance);
        TestTalent.Create((int)eBuffType.Stun, Range.Guest, [120], [steps]).Act(m_owner.Call(m_target));
        Assert.Equal(expected, m_target.GetStatusBuff(CharacterStatus.Type.Stun)?.TerminalTime);
    }

    /// <summary>
    /// A defence of 0 in the talent selects 300 instead; another number, such as 120, is taken as
    /// it is.
    /// </summary>
    [Theory, InlineData(0, 300), InlineData(120, 120)]
    public void Petrification_raises_the_defence(int defense, int expected)
    {
        TestTalent.Create((int)eBuffType.Petrifaction, Range.Guest, [100], [50], [defense]).Act(m_owner.Call(m_target));
        Assert.Equal(expected, m_target.BuffList.OfType<BuffParam>().Single().Params.Param);
        m_field.Steps(2);
        Assert.True(m_target.Status.IsValid(CharacterStatus.Type.Petrifaction));
    }

    [Fact]
    public void Only_a_stronger_poison_adds_to_the_one_before()
    {
        Poison(damage: 20);
        Poison(damage: 20);
        // One accepted poison puts two entries in the list. The second one of 20 is not stronger
        // and adds none, while 21 adds two more to make 4.
        Assert.Equal(2, m_target.BuffList.Count);
        Poison(damage: 21);
        Assert.Equal(4, m_target.BuffList.Count);

        void Poison(int damage)
        {
            TestTalent.Create((int)eBuffType.Poison, Range.Guest, [100], [damage], [500]).Act(m_owner.Call(m_target));
            m_field.Steps(1);
        }
    }

    /// <summary>
    /// The second number counts pushes from 1. At strength 2 the speed is -2 on push 20, -1 on push
    /// 45, and from push 46 there is no buff at all.
    /// </summary>
    [Theory, InlineData(1, 20, -1), InlineData(2, 45, -1), InlineData(2, 20, -2), InlineData(2, 46, null)]
    public void Each_knock_back_is_weaker_than_the_one_before(int strength, int push, int? speed)
    {
        var knockBack = TestTalent.Create((int)eBuffType.KnockBack, Range.Guest, [strength], [5]);
        for (int i = 1; i < push; i++) knockBack.Act(m_owner.Call(m_target));
        // Removes the buffs of the earlier pushes so that SingleOrDefault sees only the last one.
        // The weakening survives this, so it does not depend on the entries in BuffList.
        m_target.BuffList.Clear();

        knockBack.Act(m_owner.Call(m_target));
        Assert.Equal(speed, m_target.BuffList.OfType<BuffParam>().SingleOrDefault()?.Params.Param);
    }

    /// <summary>
    /// A time of 0 outranks the others, whether it comes first or second; it is not treated as the
    /// shortest.
    /// </summary>
    [Theory, InlineData(50, 30, 50), InlineData(50, 60, 60), InlineData(0, 60, 0), InlineData(50, 0, 0)]
    public void Of_two_entanglements_the_longer_one_counts(int first, int second, int expected)
    {
        TestTalent.Create((int)eBuffType.Entanglement, Range.Guest, [first]).Act(m_owner.Call(m_target));
        TestTalent.Create((int)eBuffType.Entanglement, Range.Guest, [second]).Act(m_owner.Call(m_target));
        Assert.Equal(expected, m_target.BuffList[^1].TerminalTime);
    }

    [Fact]
    public void Against_an_immune_fighter_no_random_number_is_drawn()
    {
        // A draw would change the state and with it the later random results of the battle. Full
        // resistance has to be noticed before the chance is rolled.
        var before = m_field.Battle.Random.State;
        m_target.Status.Resistance.Set(Resistance.BlowOff, 100);
        TestTalent.Create((int)eBuffType.BlowOff, Range.Guest, [100]).Act(m_owner.Call(m_target));
        Assert.Equal(before, m_field.Battle.Random.State);
        Assert.False(m_target.IsBlowOff);
    }
}
