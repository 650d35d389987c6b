/*
 * Fills the strip with the skill's name and the unit's cut-in picture. Setup starts the loading
 * and goes on without waiting for it.
 */
namespace kvo.client.battle;

/// <summary>The strip that tears over the field when a unit fires its special skill.</summary>
public sealed class SpecialSkillEffect : Component
{
    public const string TemplatePath = "Battle/Btl_Cutin/Btl_Cutin.prefab";

    [Template] ImageView m_picture = null!;
    [Template] TextLabel m_skillName = null!;

    public void Setup(Player by, SpecialSkill skill)
    {
        m_skillName.Text = skill.GetName();
        // The view stays transparent until the picture is there.
        cImageUtl.LoadStockOfImageSprite(m_picture, PicturePathOf(by.Data));
        // Positions the picture's place by the unit's resource id.
        GameDataFactory.Instance.SetCharacterOffset(
            by.Data.ResourceId, skinType: 0, cUnitOffsetDataTable.Type.Cutin, m_picture.Place);
    }

    public static string PicturePathOf(CharacterDataBase unit) =>
        cCharacterResourcePath.GetCutinPath(unit.ResourceId, 0);
}
