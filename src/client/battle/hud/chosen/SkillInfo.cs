/*
 * Fills two labels from a skill, the description depending on rarity; a null skill empties both,
 * so no old text stays.
 */
namespace kvo.client.battle;

/// <summary>A skill's name and description.</summary>
public sealed class SkillInfo : Component
{
    [Template] TextLabel m_SkillNameText = null!;
    [Template] TextLabel m_SkillText = null!;

    public void Show(Skill? skill, Rarity rarity)
    {
        m_SkillNameText.Text = skill?.GetName() ?? "";
        m_SkillText.Text = skill?.GetText(rarity) ?? "";
    }
}
