using Kind = kvo.database.eTalentCondType;
using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle.tests;

public class SkillTests
{
    const int TenLevels = 5;

    static readonly BattleTables Tables = new(
        static name => name == MasterDataTables.FILE_NAME_SKILL_RECIPE_DATA
            ? new cSkillRecipeTable { table = [
                new() { id = TenLevels,
                    recipes = [.. Enumerable.Range(1, 9).Select(static level => new RecipeSet { level = level })] }] }
            : null,
        static _ => []);

    readonly TestField m_field = new();

    [Fact]
    public void Waits_grow_shorter_with_the_level_and_are_cut_to_whole_steps()
    {
        var skill = new Skill(
            new() { recipeId = TenLevels, minCoolTime = 900, maxCoolTime = 600, minDurationTime = 100,
                maxDurationTime = 190 }, Record(Tables));
        float[] waits = [.. Enumerable.Range(0, 11).Select(level =>
        {
            skill.EmulateSkill(level);
            return skill.GetCoolTime();
        })];
        Assert.Equal([900, 900, 866, 833, 799, 766, 733, 700, 666, 633, 600], waits);
        Assert.Equal(190, skill.GetDurationTime());
    }

    [Fact]
    public void Without_a_recipe_it_is_always_at_its_best()
    {
        var skill = new Skill(new() { minCoolTime = 900, maxCoolTime = 600 }, Record(Tables));
        skill.EmulateSkill(1);
        Assert.Equal(600, skill.GetCoolTime());
    }

    [Theory]
    [InlineData(50, 600)]
    [InlineData(1, 12)]
    [InlineData(150, 1200)] // Not a valid percentage.
    public void The_first_wait_may_be_a_part_of_the_whole(int percent, int steps)
    {
        var skill = SkillOfUnit(new() { maxCoolTime = 1200 });
        skill.ResetWaitTime();
        skill.ChangeRemainTimeByPercent(percent);
        Step(skill, steps - 1);
        Assert.Equal(Skill.Status.Charge, skill.GetStatus());
        Step(skill, 1);
        Assert.Equal(Skill.Status.Usable, skill.GetStatus());
    }

    [Fact]
    public void It_can_be_brought_nearer_but_not_past_its_end()
    {
        var skill = SkillOfUnit(new() { maxCoolTime = 60 });
        skill.ResetWaitTime();
        skill.ShortenWaitTime(100);
        Assert.Equal(0, skill.GetWaitTime());
    }

    [Fact]
    public void What_it_does_lasts_as_long_as_it_acts()
    {
        var skill = SkillOfUnit(
            new() { maxCoolTime = 900, maxDurationTime = 300, talentList = [Row(Type.CostChange, 7)] });
        m_field.Steps(1);
        Assert.Equal(10, Cost);

        skill.Activate();
        m_field.Steps(300);
        Assert.Equal((17, Skill.Status.Using), (Cost, skill.GetStatus()));

        // The whole waiting time begins then. This step isn't counted.
        m_field.Steps(1);
        Assert.Equal((10, 900f), (Cost, skill.GetWaitTime()));
    }

    [Theory]
    [InlineData(Skill.NormalCause, 40)]
    [InlineData(Skill.MoveCause, 0)]
    public void Only_one_that_ran_its_time_has_a_finish(string cause, int paid)
    {
        var row = Row(Type.AddCost, 40);
        row.triggerData = [InvokingConditionTests.Row(Kind.SkillTalent, "", 3)];
        var skill = SkillOfUnit(new() { talentList = [row] });
        skill.Activate();
        m_field.Steps(1);
        int before = m_field.Battle.SortieCostManager.Point;

        skill.Stop(cause);
        Assert.Equal(before + paid, m_field.Battle.SortieCostManager.Point);
        Assert.Equal((int)Trigger.Passive, row.timing); // The table's row stays as it is.
    }

    [Fact]
    public void Units_of_one_record_have_skills_of_their_own()
    {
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
    public void Its_reach_can_be_seen_before_and_looking_changes_nothing()
    {
        var row = Row((Type)eBuffType.AttackRangeActualPlus, 50);
        row.triggerData = [InvokingConditionTests.Row(Kind.Limit, "", 1)];
        SkillOfUnit(new() { talentList = [row] });
        var unit = m_field.Battle.PlayerManager.GetBattleObjects()[0];
        m_field.Steps(1);
        ulong before = StateWalk.Hash(m_field.Battle);

        Assert.Equal(200, unit.GetAfterActivationStandbySkillRange()!.Range);
        Assert.Equal(200, unit.GetAfterActivationStandbySkillRange()!.Range);
        Assert.Equal((150, before), (unit.AttackRange, StateWalk.Hash(m_field.Battle)));

        unit.Skill!.Activate();
        m_field.Steps(1);
        Assert.Equal((200, null), (unit.AttackRange, unit.GetAfterActivationStandbySkillRange()));
    }

    int Cost => m_field.Battle.SortieCostManager.ConvertCost(10, Record(SampleGame.Tables));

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

    static void Step(Skill skill, int steps)
    {
        for (int i = 0; i < steps; i++) skill.ActUpdate();
    }
}
