/*
 * Checks talents that change the skill of a unit, using a hero of the sample game. The unit is
 * built from m_record, and that shared record is what carries a replaced skill over to the next
 * unit made from it.
 */
using Range = kvo.database.TalentDefine.RangeType;
using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle.tests;

public class SkillActionTests
{
    const int Hero = 1, FirstSkill = 1011, OtherSkill = 1012;

    readonly TestField m_field = new();
    readonly PlayerData m_record = SampleGame.Tables.CreatePlayerData(Hero)!;
    readonly Player m_unit;

    public SkillActionTests() => m_unit = m_field.Unit(m_field.Point(1, 0, 0), m_record);

    [Theory, InlineData(0, 1), InlineData(3, 3)]
    public void A_skill_is_replaced_after_some_uses_also_for_the_next_time_that_the_unit_is_sent(
        int countdown, int expected)
    {
        var talent = TestTalent.Create(Type.ChangeSkill, Range.Owner, [OtherSkill], [countdown]);
        // The first skill must still be there before each use, so the change may come only with
        // the last one: countdown 0 needs one use, countdown 3 needs three.
        for (int end = 1; end <= expected; end++)
        {
            Assert.Equal(NameOf(FirstSkill), m_unit.Skill!.GetName());
            talent.Act(m_unit.Call()).Clear();
        }
        Assert.Equal(NameOf(OtherSkill), m_unit.Skill!.GetName());
        Assert.Equal(NameOf(OtherSkill), m_field.Unit(m_field.Point(2, 1, 0), m_record).Skill!.GetName());
    }

    [Theory, InlineData(40, -40), InlineData(100000, null)]
    public void A_talent_shortens_the_wait_for_a_skill(int steps, int? change)
    {
        // Read before the talent acts, because the same skill gives the shortened wait afterwards.
        float wait = m_unit.Skill!.GetWaitTime();
        TestTalent.Create(Type.SkillWaitTimeShortening, Range.Owner, [steps]).Act(m_unit.Call());
        // A null change means that more steps were taken off than the wait has; it then ends at 0,
        // not below.
        Assert.Equal(change is null ? 0 : wait + change, m_unit.Skill.GetWaitTime());
    }

    static string NameOf(int skill) => SampleGame.Tables.Skills.GetSkillData(skill)!.name;
}
