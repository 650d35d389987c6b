/*
 * Builds one fixed scene and asks each kind of condition about both fighters in it. The
 * constructor deploys the unit, lets the enemy walk into it and then takes 750 of the unit's life;
 * the tests read this state or change a little of it first. Condition makes a one-row
 * InvokingCondition owned by the unit, so kinds about owner, friend and enemy are seen from its
 * side.
 */
using Kind = kvo.database.eTalentCondType;

namespace kvo.battle.tests;

/// <summary>
/// The unit blocks an enemy, has hit it once, and has a quarter of its life left. Each kind of condition is checked
/// for both; the talent belongs to the unit.
/// </summary>
public class FighterConditionTests
{
    /// <summary>
    /// Long enough for the block and exactly one hit. ExistenceTime is compared with the same
    /// constant, but the attack counts in the table also depend on it.
    /// </summary>
    const int Steps = 35;

    readonly TestField m_field = new();
    readonly Player m_unit;
    readonly Enemy m_enemy;

    public FighterConditionTests()
    {
        // The 7 is the point that the SummonPoint test asks about later.
        m_unit = m_field.Unit(m_field.Point(7, 0, 0));
        // The tag is what EntryPoint compares: 4 for this enemy, whereas the unit matches -1.
        m_enemy = m_field.Enemy([new(new(0.1f, 0), Tag: "4")]);
        m_field.Steps(Steps);
        // Comes after the last step, so 250 of 1000 life, the 25 of HpRate, stays as it is for the
        // tests.
        m_unit.Damage(750, m_enemy);
    }

    /// <summary>
    /// For yes-or-no kinds the number 1 asks whether it is so and 0 whether it is not; IsBoss with
    /// 0 holds for both because neither is a boss. Other kinds compare the number with a value.
    /// Where a fighter lacks the thing asked about, the result is false even with 0.
    /// </summary>
    [Theory]
    [InlineData(Kind.IsPlayerUnit, 1, true, false)]
    [InlineData(Kind.IsEnemyUnit, 1, false, true)]
    [InlineData(Kind.IsBoss, 0, true, true)]
    [InlineData(Kind.IsToken, 0, true, true)]
    [InlineData(Kind.IsOwner, 1, true, false)]
    [InlineData(Kind.IsFriend, 1, true, false)]
    [InlineData(Kind.IsEnemy, 1, false, true)]
    [InlineData(Kind.IsOwnerToken, 1, false, false)]
    [InlineData(Kind.IsBlock, 1, true, true)]
    [InlineData(Kind.IsBlockedByOwner, 1, false, true)]
    [InlineData(Kind.BlockCount, 1, true, true)]
    [InlineData(Kind.IsMoving, 0, true, true)]
    [InlineData(Kind.IsAttributeSameAsOwner, 1, true, true)]
    [InlineData(Kind.IsSkillActivated, 0, true, false)] // Enemies have no such skill, so it is never true for them.
    [InlineData(Kind.IsStun, 0, true, true)]
    [InlineData(Kind.IsPetrifaction, 1, false, false)]
    [InlineData(Kind.IsPoison, 1, false, false)]
    [InlineData(Kind.IsWaitMotion, 1, false, true)]
    [InlineData(Kind.IsSummonAll, 1, true, false)]
    [InlineData(Kind.IsSummonNear, 0, true, true)]
    [InlineData(Kind.IsSummonFar, 0, true, true)]
    [InlineData(Kind.IsGround, 1, true, true)]
    [InlineData(Kind.IsFly, 0, true, true)]
    [InlineData(Kind.Move, 1, true, true)]
    [InlineData(Kind.IsAwakingCompleted, 0, true, false)]
    [InlineData(Kind.JobSystemId, -1, true, false)]
    [InlineData(Kind.CharaId, 1, true, true)]
    [InlineData(Kind.HpRate, 25, true, false)]
    [InlineData(Kind.ExistenceTime, Steps, true, true)]
    [InlineData(Kind.AttackCount, 1, true, false)]
    [InlineData(Kind.TotalAttackCount, 1, true, false)]
    [InlineData(Kind.TotalSkillCount, 0, true, true)]
    [InlineData(Kind.RevivalCount, 0, true, true)]
    [InlineData(Kind.AttackTargetCount, 1, true, false)]
    [InlineData(Kind.EntryPoint, 4, false, true)]
    [InlineData(Kind.EntryPoint, -1, true, false)]
    [InlineData(Kind.MoveDownCount, 0, false, false)] // Neither of them has such a gauge.
    [InlineData(Kind.AliveSlaveCount, 0, true, true)]
    [InlineData(Kind.ExtraIndex, 0, false, false)]
    [InlineData(Kind.SortieChara, 1, true, true)]
    [InlineData(Kind.SortieChara, 2, false, false)]
    [InlineData(Kind.IsPhysicalAttack, 0, true, true)] // No blow is being calculated at the moment.
    public void Each_kind_of_condition_tests_one_thing(Kind kind, int number, bool ofUnit, bool ofEnemy)
    {
        var condition = Condition(kind, number);
        Assert.Equal((ofUnit, ofEnemy), (condition.Test(m_unit), condition.Test(m_enemy)));
    }

    [Fact]
    public void Conditions_follow_the_changes_of_the_field()
    {
        m_enemy.AddExtraConditionIndex(5);
        // A second index must not replace or hide the first; the test asks for the later one.
        m_enemy.AddExtraConditionIndex(6);
        Assert.True(Condition(Kind.ExtraIndex, 6).Test(m_enemy));

        // Stands for a blow being calculated. The kinds about attacks read it from the battle, not
        // from the fighter, so the unit needs no magic of its own.
        m_field.Battle.DamageCalcManager.NextHitType = eDamageCalcType.Magic;
        Assert.True(Condition(Kind.IsMagicAttack, 1).Test(m_unit));
        Assert.False(Condition(Kind.IsHealAttack, 1).Test(m_unit));
    }

    [Fact]
    public void The_condition_of_a_weather_is_false_for_fighters_that_are_protected_from_it()
    {
        // The talent protects from weather 2 only. Weather 3 still holds for the unit and weather
        // 2 for the enemy in the same field, so it is the protection that decides here.
        m_unit.AddAdditionalTalent(Talent.Create(TalentDefine.Type.ResistWeather, Trigger.Passive, 2));
        Assert.Equal((false, true), (Condition(Kind.Weather, 2).Test(m_unit), Condition(Kind.Weather, 3).Test(m_unit)));
        Assert.True(Condition(Kind.Weather, 2).Test(m_enemy));
    }

    [Fact]
    public void A_condition_can_test_the_fighter_on_a_circle()
    {
        // The enemy is passed to Test, but its own life is not at 25 %; the condition holds
        // because the unit on point 7 is looked up instead.
        var hurt = new InvokingCondition(
            [cAbilityTrigger.Create((int)Kind.HpRate, [25], null, (int)eConditionTarget.SummonPoint, [7])]);
        // Nobody stands on point 8. That makes the condition false, and the option for not doesn't
        // turn it into true.
        var elsewhere =
            new InvokingCondition(
                [cAbilityTrigger.Create((int)Kind.HpRate, [25], ["!"], (int)eConditionTarget.SummonPoint, [8])]);
        Assert.True(hurt.Test(m_enemy));
        Assert.False(elsewhere.Test(m_enemy));
    }

    /// <summary>
    /// Passing the unit's Data along with the unit gives the condition its owner, on which IsOwner,
    /// IsFriend and IsBlockedByOwner rely.
    /// </summary>
    InvokingCondition Condition(Kind kind, int number) =>
        new([InvokingConditionTests.Row(kind, "", number)], m_unit, m_unit.Data);
}
