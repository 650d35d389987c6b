/*
 * Checks how long buffs last, whom they reach and how their values are worked out. Buffs are put
 * on a fighter with AddBuff or spread from a centre through the BuffManager as a BuffArea. Either
 * way the tests run a step before they read the result, because the values are brought up to date
 * there.
 */
using static kvo.battle.BuffParamData;

namespace kvo.battle.tests;

public sealed class BuffManagerTests
{
    readonly TestField m_field = new();

    [Fact]
    public void A_buff_lasts_for_its_number_of_steps()
    {
        var foe = m_field.Foe(change: static card => card.power = 100);
        // Percentages are added before they are applied: 100 grows by 50 + 10 % to 160, not to
        // 165. From the third step only the permanent 10 % is left.
        foe.AddBuff(Stronger(50, 2));
        foe.AddBuff(Stronger(10, BuffBase.Permanent));
        var powers = new List<int>();
        m_field.Steps(4, _ => powers.Add(foe.Power));
        Assert.Equal([160, 160, 110, 110], powers);
    }

    [Fact]
    public void An_area_buff_affects_the_fighters_within_reach()
    {
        var middle = m_field.Foe(change: static card => (card.power, card.attackRange) = (100, 100));
        var near = m_field.Foe(1, change: static card => card.power = 100);
        var far = m_field.Foe(3, change: static card => card.power = 100);
        // The reach comes from the middle fighter's own attackRange of 100, which is a distance of
        // 1, and the middle one counts as within it.
        var area = new BuffArea(Stronger(50, 3), null, TalentDefine.Range.Multi, middle.Data, middle);
        m_field.Battle.BuffManager.AddAreaBuff(area);
        m_field.Steps(1);
        Assert.Equal((150, 150, 100), (middle.Power, near.Power, far.Power));

        // The two swap roles, so the area has to drop one fighter and pick up another while it
        // runs.
        far.SetPosition(new(0, 1));
        near.SetPosition(new(0, 3));
        m_field.Steps(1);
        Assert.Equal((150, 100, 150), (middle.Power, near.Power, far.Power));

        // The buff would have lasted for this third step too, so its end is due to the removal.
        m_field.Battle.BuffManager.RemoveAreaBuff(area);
        m_field.Steps(1);
        Assert.Equal((100, 100, 100), (middle.Power, near.Power, far.Power));
    }

    /// <summary>Swordsmen have no reach, but a buff for a single fighter doesn't need one.</summary>
    [Fact]
    public void A_permanent_buff_for_one_unit_also_works_when_the_unit_comes_back()
    {
        var record = TestField.Record(power: 100, attackRange: -1);
        var point = m_field.Point(1, 0, 0);
        var unit = m_field.Unit(point, record);
        var buff = Stronger(50, BuffBase.Permanent);
        m_field.Battle.BuffManager.AddAreaBuff(new(buff, null, TalentDefine.Range.Single, record, unit));
        m_field.Steps(1);
        Assert.Equal(150, unit.Power);

        unit.Evacuate(isPseudo: false);
        // Gives the evacuation time to finish, so that the unit is really gone before it is
        // deployed again.
        m_field.Steps(100);
        Assert.True(unit.IsLost);

        // Nothing is added anew: the area buff left in the manager has to find the returning unit.
        unit = m_field.Unit(point, record);
        m_field.Steps(1);
        Assert.Equal(150, unit.Power);
    }

    [Fact]
    public void A_buff_can_protect_from_an_ailment()
    {
        var foe = m_field.Foe();
        foe.AddBuff(eBuffType.Stun.CreateBuff(null, 10));
        m_field.Steps(1);
        Assert.True(foe.Status.IsStun);

        // The stun had steps left; the protection added later ends it early.
        foe.AddBuff(eBuffType.StunInvalid.CreateBuff(null, 10));
        m_field.Steps(1);
        Assert.False(foe.Status.IsStun);
    }

    /// <summary>
    /// With 500 of 1000 life left, HPRate gives 60 × (100 − 50) / (100 − 20) = 37 in whole numbers,
    /// and the full 60 once life is down to the reference. TakenDamage gives 100 × 500 / 2000 = 25.
    /// For Power the reference is a flat addition.
    /// </summary>
    [Theory]
    [InlineData(ReferenceType.Power, 50, 20, 100 + 20 + 50)]             // half of the fighter's own, and 20 more
    [InlineData(ReferenceType.HPRate, 60, 50, 100 + 60)]                // full at 50 % of life
    [InlineData(ReferenceType.HPRate, 60, 20, 100 + 60 * 50 / 80)]
    [InlineData(ReferenceType.TakenDamage, 100, 2000, 100 + 25)]        // a quarter of what counts
    public void A_buff_can_be_a_percentage_of_another_value(ReferenceType type, int param, int reference, int expected)
    {
        var foe = m_field.Foe(change: static card => (card.life, card.power) = (1000, 100));
        m_field.Steps(1);
        foe.Damage(500, null);
        var what = new Params(BuffTiming.Normal, param, type, reference);
        // The foe is also passed as the source, so the percentages refer to its own values.
        foe.AddBuff(eBuffType.PowerActualPlus.CreateBuff(what, BuffBase.Permanent, foe));
        m_field.Steps(1);
        Assert.Equal(expected, foe.Power);
    }

    static BuffBase Stronger(int percent, int steps) =>
        eBuffType.PowerRatePlus.CreateBuff(new(BuffTiming.Normal, percent), steps);
}
