/*
 * Shows a skill in a text box, with labels for its level and its cool times. One path takes a
 * unit's skill, whose rarity, level and first cool time depend on the unit; the other takes a
 * UserExSkillData, which holds all its values itself. Both end in SetText and SetupCoolTime, which
 * can also be called alone to show values from elsewhere.
 */
namespace kvo.client.player;

/// <summary>A skill: its description, its level, and its times.</summary>
public class cUnitSkillView : Component
{
    [Template] TextLabel? m_level = null;
    [Template] TextLabel? m_maxLevel = null;
    [Template] TextLabel? m_firstCoolTimeText = null;
    [Template] TextLabel? m_coolTimeText = null;
    /// <summary>
    /// Needed in every template, unlike the labels: SetText uses it without a check for null.
    /// </summary>
    [Template] TextBox m_textBox = null!;

    /// <summary>Shows the skill that the unit takes into battle.</summary>
    public void Setup(PlayerData playerData) => Setup(playerData.GetSkill(), playerData);

    public void Setup(Skill? skill, PlayerData playerData)
    {
        // A unit without a skill clears the view: both texts become empty, and times and levels
        // become 0, even if the unit has a skill level.
        SetText(skill?.GetName() ?? "", skill?.GetText(playerData.RarityData) ?? "");
        SetupCoolTime(skill?.FirstCoolTime(playerData) ?? 0, skill?.CoolTime ?? 0);
        cTextUtl.SetText(m_level, skill == null ? 0 : playerData.SkillLevel);
        cTextUtl.SetText(m_maxLevel, skill == null ? 0 : playerData.MaxSkillLevel);
    }

    public void Setup(UserExSkillData? exSkill)
    {
        // Unlike a null Skill, which clears the view, null here leaves the former content in
        // place.
        if (exSkill == null) return;

        SetText(exSkill.Name, exSkill.Description);
        SetupCoolTime(exSkill.FirstCoolTime, exSkill.CoolTime);
        cTextUtl.SetText(m_level, exSkill.Level);
        cTextUtl.SetText(m_maxLevel, exSkill.MaxLevel);
    }

    public void SetText(string title, string text) => m_textBox.Setup(title, text);

    public void SetupCoolTime(int firstCoolTime, int coolTime)
    {
        m_firstCoolTimeText?.Text = cMessageExpand.GetText(eMessage.UNIT_SKILL_FIRST_COOL_TIME_TEXT, firstCoolTime);
        m_coolTimeText?.Text = cMessageExpand.GetText(eMessage.UNIT_SKILL_COOL_TIME_TEXT, coolTime);
    }
}
