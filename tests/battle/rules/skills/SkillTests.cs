/*
 * Follows a skill from its values per level through waiting, use and end. SkillOfUnit gives a
 * skill to a unit on the test field; tests then activate or stop it and step the battle, or call
 * the skill's own update through Step to count nothing but its wait. Most effects are made visible
 * by a talent that raises the price of a unit, which Cost reads: 10 without it, 17 while it acts.
 */
using Kind = kvo.database.eTalentCondType;
using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle.tests;

public class SkillTests
{
    /// <summary>
    /// The id of the recipe, not a number of levels. Its nine recipes, one for each step upwards,
    /// lead to level 10.
    /// </summary>
    const int TenLevels = 5;

    /// <summary>
    /// Answers only the request for the recipe table; any other table is null.
    /// </summary>
    static readonly BattleTables Tables = new(
        static name => name == MasterDataTables.FILE_NAME_SKILL_RECIPE_DATA
            ? new cSkillRecipeTable
            {
                table =
                [
                    new()
                    {
                        id = TenLevels,
                        recipes = [.. Enumerable.Range(1, 9).Select(static level => new RecipeSet { level = level })],
                    },
                ],
            }
            : null,
        static _ => []);

    readonly TestField m_field = new();

    [Fact]
    public void The_wait_for_a_skill_becomes_shorter_with_its_level_in_whole_steps()
    {
        var skill = new Skill(
            new()
            {
                recipeId = TenLevels, minCoolTime = 900, maxCoolTime = 600, minDurationTime = 100,
                maxDurationTime = 190
            }, Record(Tables));
        // Level 1 has the minimum values and level 10 the maximum, with 300 / 9 = 33.3 less to
        // wait per level and the fraction cut off: 866.7 becomes 866. Level 4 gives 799 instead of
        // 800 because of a tiny floating-point error before the cut. Level 0 counts as level 1.
        float[] waits = [.. Enumerable.Range(0, 11).Select(level =>
        {
            skill.EmulateSkill(level);
            return skill.GetCoolTime();
        })];
        Assert.Equal([900, 900, 866, 833, 799, 766, 733, 700, 666, 633, 600], waits);
        // The skill keeps the level emulated last, which is 10 here.
        Assert.Equal(190, skill.GetDurationTime());
    }

    [Fact]
    public void A_skill_without_a_recipe_always_has_its_best_values()
    {
        // The row names no recipe, so even at level 1 the maximum values apply.
        var skill = new Skill(new() { minCoolTime = 900, maxCoolTime = 600 }, Record(Tables));
        skill.EmulateSkill(1);
        Assert.Equal(600, skill.GetCoolTime());
    }

    /// <summary>
    /// Half of 1200 is 600 steps and one percent is 12. With 150 the wait stays at its full 1200.
    /// </summary>
    [Theory]
    [InlineData(50, 600)]
    [InlineData(1, 12)]
    [InlineData(150, 1200)] // Not a valid percentage.
    public void The_first_wait_for_a_skill_can_be_a_percentage_of_the_usual_one(int percent, int steps)
    {
        var skill = SkillOfUnit(new() { maxCoolTime = 1200 });
        // The percentage replaces the wait that is running, so the wait has to be started first.
        skill.ResetWaitTime();
        skill.ChangeRemainTimeByPercent(percent);
        // Stopping one step short shows that the skill becomes usable exactly at the expected
        // step, not earlier.
        Step(skill, steps - 1);
        Assert.Equal(Skill.Status.Charge, skill.GetStatus());
        Step(skill, 1);
        Assert.Equal(Skill.Status.Usable, skill.GetStatus());
    }

    [Fact]
    public void The_wait_for_a_skill_never_becomes_negative()
    {
        var skill = SkillOfUnit(new() { maxCoolTime = 60 });
        skill.ResetWaitTime();
        // 60 - 100 would be -40.
        skill.ShortenWaitTime(100);
        Assert.Equal(0, skill.GetWaitTime());
    }

    [Fact]
    public void The_talents_of_a_skill_act_for_its_duration()
    {
        var skill = SkillOfUnit(
            new() { maxCoolTime = 900, maxDurationTime = 300, talentList = [Row(Type.CostChange, 7)] });
        m_field.Steps(1);
        Assert.Equal(10, Cost);

        // The duration of 300 includes its last step: the skill is still in use after it and ends
        // on step 301.
        skill.Activate();
        m_field.Steps(300);
        Assert.Equal((17, Skill.Status.Using), (Cost, skill.GetStatus()));

        // The whole waiting time begins then. This step isn't counted.
        m_field.Steps(1);
        Assert.Equal((10, 900f), (Cost, skill.GetWaitTime()));
    }

    [Fact]
    public void A_skill_ends_when_another_one_replaces_it()
    {
        SkillOfUnit(new() { talentList = [Row(Type.CostChange, 7)] }).Activate();
        m_field.Steps(1);
        Assert.Equal(17, Cost);

        // The skill has to take its effect back when it is removed, as nobody calls Stop here.
        m_field.Battle.PlayerManager.GetBattleObjects()[0].SetSkill(0);
        m_field.Steps(1);
        Assert.Equal(10, Cost);
    }

    [Fact]
    public void What_a_skill_does_when_it_plays_an_attack_ends_with_the_skill()
    {
        var row = Row(Type.CostChange, 7);
        row.triggerData = [InvokingConditionTests.Row(Kind.SkillTalent, "", 1)];
        var skill = SkillOfUnit(new() { talentList = [row] });
        skill.Activate();
        var unit = m_field.Battle.PlayerManager.GetBattleObjects()[0];
        // Fires the trigger by hand instead of waiting for a real blow. The price changes at once,
        // without a step.
        unit.ExecuteAndForget(Trigger.PlayAttack, unit.Call());
        Assert.Equal(17, Cost);

        skill.Stop(Skill.MoveCause);
        Assert.Equal(10, Cost);
    }

    [Theory]
    [InlineData(Skill.NormalCause, 40)]
    [InlineData(Skill.MoveCause, 0)]
    public void The_talents_for_the_end_of_a_skill_act_only_when_its_time_has_run_out(string cause, int paid)
    {
        // This talent pays points when the skill ends. Running out of time pays 40, while being
        // broken off by a move pays nothing.
        var row = Row(Type.AddCost, 40);
        row.triggerData = [InvokingConditionTests.Row(Kind.SkillTalent, "", 3)];
        var skill = SkillOfUnit(new() { talentList = [row] });
        skill.Activate();
        m_field.Steps(1);
        // Read directly before the stop, with no step in between, so that points gained over time
        // can't blur the difference.
        int before = m_field.Battle.SortieCostManager.Point;

        skill.Stop(cause);
        Assert.Equal(before + paid, m_field.Battle.SortieCostManager.Point);
        Assert.Equal((int)Trigger.Passive, row.timing); // The table's row stays as it is.
    }

    [Fact]
    public void A_skill_performs_its_special_action_at_each_use()
    {
        const int Stamp = 1;
        var skill = SkillOfUnit(
            new() { maxDurationTime = 10, talentList = [Row(Type.SetCharacterSpecialAction, Stamp)] });
        var unit = m_field.Battle.PlayerManager.GetBattleObjects()[0];
        // The second round fails if the first use leaves something behind that keeps the action
        // from starting again. After 5 steps the skill of 10 still runs; 200 more are enough for
        // the action to finish.
        for (int use = 0; use < 2; use++)
        {
            skill.Activate();
            m_field.Steps(5);
            Assert.Equal(Stamp, unit.SpecialAction.ActionId);
            m_field.Steps(200);
            Assert.False(unit.SpecialAction.IsExistData);
        }
    }

    [Fact]
    public void Two_units_with_the_same_record_have_separate_skills()
    {
        // Both units are made from one record. If they shared its skill, the price wouldn't rise
        // twice to 10 + 7 + 7, and stopping the first would end the effect of the second as well.
        var record = Record(SampleGame.Tables);
        record.SetSkill(new Skill(new() { talentList = [Row(Type.CostChange, 7)] }, record));
        Player first = m_field.Unit(m_field.Point(1, 0, 0), record),
            second = m_field.Unit(m_field.Point(2, 5, 0), record);
        first.Skill!.Activate();
        second.Skill!.Activate();
        m_field.Steps(1);
        Assert.Equal(24, Cost);

        first.Skill.Stop(Skill.MoveCause);
        m_field.Steps(1);
        Assert.Equal(17, Cost);
    }

    [Fact]
    public void A_preview_of_a_skills_reach_changes_nothing()
    {
        // Buffs are talents too: their numbers are used as talent ids, hence the cast.
        var row = Row((Type)eBuffType.AttackRangeActualPlus, 50);
        // The talent may act only once. A preview that used up this one time would leave the real
        // activation below without effect.
        row.triggerData = [InvokingConditionTests.Row(Kind.Limit, "", 1)];
        SkillOfUnit(new() { talentList = [row] });
        var unit = m_field.Battle.PlayerManager.GetBattleObjects()[0];
        m_field.Steps(1);
        ulong before = StateWalk.Hash(m_field.Battle);

        // Asked twice, because a preview that left its 50 pixels behind would answer 250 the
        // second time. The hash then compares the state of the whole battle.
        Assert.Equal(200, unit.GetAfterActivationStandbySkillRange()!.Range);
        Assert.Equal(200, unit.GetAfterActivationStandbySkillRange()!.Range);
        Assert.Equal((150, before), (unit.AttackRange, StateWalk.Hash(m_field.Battle)));

        unit.Skill!.Activate();
        m_field.Steps(1);
        // Once the skill is active there is nothing left to preview.
        Assert.Equal((200, null), (unit.AttackRange, unit.GetAfterActivationStandbySkillRange()));
    }

    /// <summary>The unit itself reaches 150 pixels.</summary>
    [Theory, InlineData(210, true), InlineData(240, false)]
    public void A_preview_of_a_skill_that_strikes_in_its_own_circle_shows_whom_it_hits(int distance, bool isHit)
    {
        var row = Row(Type.DirectAttackPower, 100);
        // Each call of AddParam adds a row of its own, so the talent has four rows with one number
        // each.
        foreach (int number in new[] { (int)eDamageCalcType.Ignore, 0, 200 }) row.AddParam([number]);
        row.range = (int)TalentDefine.RangeType.EnemyInRange;
        var skill = SkillOfUnit(new() { talentList = [row] });
        var enemy = m_field.Enemy([new(new(distance / 100f, 0)), new(new(9, 0))]);
        m_field.Steps(1);
        var shown = m_field.Battle.PlayerManager.GetBattleObjects()[0].GetAfterActivationStandbySkillRange()!;
        // The preview and the real strike below have to agree: the enemy at 210 is hit in both and
        // the one at 240 in neither.
        Assert.Equal(isHit, shown.InRange(enemy.GetPosition(), enemy.ReceiveRange));

        skill.Activate();
        m_field.Steps(1);
        Assert.Equal(isHit, enemy.Life < enemy.MaxLife);
    }

    /// <summary>
    /// Asks for the price of a unit that costs 10, so an active CostChange of 7 shows as 17.
    /// </summary>
    int Cost => m_field.Battle.SortieCostManager.ConvertCost(10, Record(SampleGame.Tables));

    /// <summary>
    /// The skill has to be in the record before the unit is created from it. Returned is the skill
    /// the unit holds, since units with the same record have separate ones and the one made here
    /// wouldn't show what happens in battle.
    /// </summary>
    Skill SkillOfUnit(cSkillData data)
    {
        var record = Record(SampleGame.Tables);
        record.SetSkill(new Skill(data, record));
        return m_field.Unit(m_field.Point(1, 0, 0), record).Skill!;
    }

    static PlayerData Record(BattleTables tables) => TestField.Record(tables: tables);

    static cAbilityTalent Row(Type type, int number)
    {
        var row = new cAbilityTalent { talentId = (int)type };
        row.AddParam([number]);
        return row;
    }

    /// <summary>
    /// Updates the skill alone; the battle stands still meanwhile.
    /// </summary>
    static void Step(Skill skill, int steps)
    {
        for (int i = 0; i < steps; i++) skill.ActUpdate();
    }
}
