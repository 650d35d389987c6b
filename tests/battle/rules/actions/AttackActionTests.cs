/*
 * Checks talents that act around an attack. Many of them change a value in a TalentOption: the
 * caller sets the value, the talent acts with the option in its call, and the caller reads the
 * result. Others are attached to a unit with AddAdditionalTalent and show only when m_field.Steps
 * lets it attack a real enemy. The two units of the constructor have power 0, so the numbers come
 * from the options and talents.
 */
using Range = kvo.database.TalentDefine.RangeType;
using Type = kvo.database.TalentDefine.Type;
using Value = kvo.battle.TalentOption.ValueType;

namespace kvo.battle.tests;

public class AttackActionTests
{
    readonly TestField m_field = new();
    readonly Player m_owner;
    readonly Player m_other;

    public AttackActionTests()
    {
        m_owner = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(power: 0));
        m_other = m_field.Unit(m_field.Point(2, 1, 0), TestField.Record(power: 0));
    }

    /// <summary>
    /// The numbers after the expected value become the parameter rows of the talent. For DamageUp,
    /// 150 turns 200 into 300, and a second row of 0 is a chance that leaves 200. ChangeSummonCost
    /// adds (10 - 3 = 7), whereas ChangeEvacuateRate replaces 50 with 80.
    /// </summary>
    [Theory]
    [InlineData(Type.DamageUp, Value.Damage, 200, 300, 150)]
    [InlineData(Type.DamageUp, Value.Damage, 200, 200, 150, 0)]
    [InlineData(Type.DamageCut, Value.Damage, 200, 140, 70)]
    [InlineData(Type.Avoidance, Value.Avoidance, 0, 1, 100)]
    [InlineData(Type.Avoidance, Value.Avoidance, 0, 0, 0)]
    [InlineData(Type.ChangeHitType, Value.HitType, 1, 3, 3, 100)]
    [InlineData(Type.RapidFire, Value.ShotCount, 0, 3, 3, 2)]
    [InlineData(Type.RapidFire, Value.ShotInterval, 0, 2, 3, 2)]
    [InlineData(Type.AttackLockOnTarget, Value.Result, 0, 1)]
    [InlineData(Type.ChangeSummonCost, Value.SummonCost, 10, 7, -3)]
    [InlineData(Type.SortieExemption, Value.SortieCount, 1, 0)]
    [InlineData(Type.ChangeEvacuateRate, Value.EvacuateCost, 50, 80, 80)]
    [InlineData(Type.ReSortieTimeShortening, Value.TimeShortening, 0, 20, 20)]
    [InlineData(Type.TreatedEvacuate, Value.TreatedEvacuate, 0, 1)]
    [InlineData(Type.ChangeGoldRate, Value.Gold, 100, 120, 120)]
    [InlineData(Type.ChangePlayerExpRate, Value.PlayerExp, 100, 120, 120)]
    public void Talents_change_the_value_for_which_they_are_asked(
        Type type, Value value, int before, int after, params int[] rows)
    {
        var option = new TalentOption();
        option.Set(value, before);
        // Wraps each number in an array of its own, since a talent reads them as separate rows
        // with one number each, not as one row.
        TestTalent.Create(type, Range.Owner, [.. rows.Select(static number => new[] { number })])
            .Act(m_owner.Call(m_other, option));
        Assert.Equal(after, option.GetResult(value));
    }

    [Fact]
    public void A_hit_can_heal_its_attacker_and_be_reflected()
    {
        // Makes room for healing, which would otherwise be hidden by the maximum life.
        m_owner.Damage(500, null);
        var blow = new TalentOption();
        blow.Set(Value.Power, 300);
        blow.Set(Value.Damage, 200);

        TestTalent.Create(Type.DamageDrain, Range.Owner, [50], [100]).Act(m_owner.Call(m_other, blow));
        TestTalent.Create(Type.AttackRateHeal, Range.Owner, [3], [100]).Act(m_owner.Call(m_other, blow));
        // Owner and guest change places here: the fighter that was hit holds the talent and its
        // guest, the attacker, loses life. The 60 are 20 percent of the power 300; the damage of
        // 200 would give 40.
        TestTalent.Create(Type.DamageReflection, Range.Guest, [20]).Act(m_other.Call(m_owner, blow));
        m_field.Steps(1);
        // The drain gives back half of the damage of 200, which is 100; the healing adds 30 and
        // the reflection takes 60, leaving 570.
        Assert.Equal(500 + 100 + 30 - 60, m_owner.Life);
    }

    [Theory, InlineData(3, 100, 4), InlineData(3, 0, 1)]
    public void Additional_attacks_follow_without_the_interval(int count, int percent, int expected)
    {
        const int Interval = 200;
        m_field.Enemy([new(new(1, 1))]);
        var unit = m_field.Unit(m_field.Point(2, 1, 1), TestField.Record(power: 0, attackInterval: Interval));
        unit.AddAdditionalTalent(TestTalent.Create(Type.AdditionalAttack, Range.Owner, [count], [percent]));
        // Stops before a second regular attack. With a chance of 0 the count is 1, and with 100
        // the three additional attacks make it 4, which could not fit if they waited for the
        // interval.
        m_field.Steps(2 * Interval - 1);
        Assert.Equal(expected, unit.AttackTimes);
    }

    [Fact]
    public void An_attack_can_be_critical_and_hit_several_targets()
    {
        for (int i = 0; i < 3; i++) m_field.Enemy([new(new(1 + i / 10f, 1)), new(new(9, 1))]);
        var unit = m_field.Unit(m_field.Point(2, 1, 1), TestField.Record(power: 100, attackInterval: 50, blockNum: 0));
        unit.AddAdditionalTalent(TestTalent.Create(Type.Critical, Range.Owner, [120]));
        unit.AddAdditionalTalent(TestTalent.Create(Type.Critical, Range.Owner, [150]));
        unit.AddAdditionalTalent(TestTalent.Create(Type.MultiShot, Range.Owner, [2]));
        m_field.Steps(90);
        // The stronger critical counts alone: 100 * 150 / 100 = 150, so two targets fall from 1000
        // to 850 and the third is untouched. Both factors together would take 180. Sorting keeps
        // the test independent of which two are hit.
        Assert.Equal(
            [850, 850, 1000],
            m_field.Battle.EnemyManager.GetBattleObjects().Select(static enemy => enemy.Life).Order());
    }

    /// <summary>The talents of a skill stay the same when its unit leaves and comes back elsewhere.</summary>
    [Fact]
    public void The_blast_of_an_attack_lands_beside_whoever_attacks_now()
    {
        var blasts = new cSpecialAttackDataTable
        {
            table = [new() { id = 1, type = (int)eSpecialActionType.AttackAreaDirection, posX = 100 }],
        };
        var field = new TestField(tables: new(
            name => name == MasterDataTables.FILE_NAME_SPECIAL_ATTACK_DATA ? blasts : null, static _ => []));
        // One talent object serves both attackers. The offset of 100 in the table is 1 on the
        // field, so the foes at 0 and 3 aim at 1 and 4; a remembered first position would give 1
        // twice.
        var talent = TestTalent.Create(Type.EngagementAttack, Range.Owner, [1]);
        talent.Act(field.Foe(0).Call());
        talent.Act(field.Foe(3).Call());
        Assert.Equal([1, 4], field.Battle.MissileManager.Missiles.Select(static missile => missile.TargetPos.X));
    }

    [Fact]
    public void A_preference_for_certain_targets_ends_with_its_talent()
    {
        // Act returns the executor that holds the running effect, and clearing it has to remove
        // the condition from the attack data.
        var executor = TestTalent.Create(Type.Hate, Range.Owner).Act(m_owner.Call());
        Assert.NotNull(m_owner.AttackData.HateInvokingCondition);
        executor.Clear();
        Assert.Null(m_owner.AttackData.HateInvokingCondition);
    }
}
