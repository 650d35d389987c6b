/*
 * Checks when a unit may use its skills and that previews leave the battle alone. xUnit creates a
 * new instance for each test, so the constructor gives every test a fresh field with a unit whose
 * skill has just finished its wait. The tests use the skill from there or compare a hash of the
 * battle taken before and after a preview.
 */
namespace kvo.battle.tests;

public class PlayerSkillTests
{
    /// <summary>
    /// The skill must outlast the few steps of a test to be seen active, and it must be allowed as
    /// an auto skill because some calls check for that.
    /// </summary>
    static readonly cSkillData Row = SampleGame.Table<cSkillDataTable>(MasterDataTables.FILE_NAME_SKILL_DATA).table
        .First(static row => row.minDurationTime > 60 && !row.isInvalidAutoSkill);

    readonly TestField m_field = new();
    readonly Player m_unit;

    public PlayerSkillTests()
    {
        m_unit = m_field.Unit(m_field.Point(1, 0, 0, eSummonPointType.All, 2));
        m_unit.SetSkill(Row.id);
        // Without these steps the skill would still be charging and the first use would be
        // refused.
        m_field.Steps((int)m_unit.Skill!.GetCoolTime());
    }

    [Fact]
    public void A_skill_can_be_used_after_its_wait_and_ends_when_the_unit_moves()
    {
        Assert.True(m_unit.ExecuteSkill(isCheckAutoSkill: true));
        Assert.False(m_unit.ExecuteSkill(isCheckAutoSkill: true));
        m_field.Steps(10);
        Assert.Equal((true, 1), (m_unit.IsSkillActivated, m_unit.Data.Statistics.SkillCount));

        m_field.Battle.SummonPointManager.Movement.Move(
            m_unit, m_field.Point(2, 1, 0, eSummonPointType.All, 1), isFly: false);
        m_field.Steps(2);
        Assert.Equal((false, true), (m_unit.IsSkillActivated, m_unit.IsSkillBan));
    }

    [Fact]
    public void An_active_skill_can_not_be_used_again_although_others_have_ended_the_wait_for_it()
    {
        Assert.True(m_unit.ExecuteSkill(isCheckAutoSkill: false));
        // The wait is over after this, so the refusal below comes from the skill still being
        // active.
        m_unit.Skill!.ShortenWaitTime((int)m_unit.Skill.GetCoolTime());
        Assert.False(m_unit.ExecuteSkill(isCheckAutoSkill: false));
    }

    [Fact]
    public void A_special_skill_comes_first_and_restarts_the_wait_for_the_usual_one()
    {
        m_unit.SetSpecialSkill(Row.id);
        m_unit.SpecialSkill!.SetRemainTime(0);
        // Both skills are ready here, and the usual one is refused for as long as the special one
        // is available.
        Assert.Equal(
            (false, Player.SkillStatus.ActiveSpecialSkill), (m_unit.ExecuteSkill(false), m_unit.GetSkillStatus()));

        Assert.True(m_unit.ExecuteSpecialSkill(false));
        Assert.Equal((false, Skill.Status.Charge), (m_unit.Skill!.IsActivated, m_unit.Skill.GetStatus()));
    }

    [Fact]
    public void A_preview_of_skills_and_ways_changes_nothing_in_the_battle()
    {
        ulong before = StateWalk.Hash(m_field.Battle);
        for (int i = 0; i < 3; i++) Assert.NotNull(m_unit.GetAfterActivationStandbySkillRange());
        m_field.Battle.SummonPointManager.Movement.GetPickupableConnectPoint(m_unit);
        Assert.Equal(before, StateWalk.Hash(m_field.Battle));
    }

    [Fact]
    public void A_preview_of_the_same_unit_does_not_interrupt_the_unit_on_the_field()
    {
        Assert.True(m_unit.ExecuteSkill(isCheckAutoSkill: false));
        // The running skill and the unusual animation give the preview something to disturb, as it
        // is made from the same PlayerData as the unit on the field.
        m_unit.ChangeAnimation("slump", InGameObjectData.LoopType.Normal);
        ulong before = StateWalk.Hash(m_field.Battle);
        m_field.Battle.PlayerManager.CreatePreview(m_unit.PlayerData);
        Assert.Equal(before, StateWalk.Hash(m_field.Battle));
    }
}
