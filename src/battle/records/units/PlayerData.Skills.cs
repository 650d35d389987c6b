/*
 * Creates the unit's normal and special skill and limits the skill level. SetupSkills does all of
 * this, while the public setters exchange one skill and leave SkillId and both levels as they are.
 */
namespace kvo.battle;

public partial class PlayerData
{
    public int SkillId { get; private set; }
    public int SkillLevel { get; private set; }
    public int MaxSkillLevel { get; private set; }

    /// <summary>How much of the first waiting time is left, in percent.</summary>
    public int SkillFirstWaitRate { get; private set; }

    public void SetSkill(int skillIndex) => SetSkill(Tables.Skills.CreateSkill(skillIndex, this));
    public void SetSpecialSkill(int skillIndex) => SetSpecialSkill(Tables.Skills.CreateSpecialSkill(skillIndex, this));

    void SetupSkills(int skillId, int skillLevel)
    {
        // Id and levels are set before the skills are created, because CreateSkill receives this
        // unit and can read them. For an unknown skill the highest level is looked up with recipe
        // 0.
        SkillId = skillId;
        MaxSkillLevel = Tables.Skills.GetMaxLevel(Tables.Skills.GetSkillData(skillId)?.recipeId ?? 0);
        SkillLevel = Math.Min(skillLevel, MaxSkillLevel);
        SetSkill(skillId);
        SetSpecialSkill(m_baseData.specialSkill);
    }
}
