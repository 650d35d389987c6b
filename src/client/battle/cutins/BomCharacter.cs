namespace kvo.client.battle;

/// <summary>A support unit flies over the field before it helps. A tap skips the flight.</summary>
public sealed class BomCharacter : Component
{
    public const string TemplatePath = "Battle/Btl_Cutin/Btl_Cutin_Bom.prefab";
    const string Joy = "Emt2_Joy";

    [Template] SkeletonView m_figure = null!;
    [Template] TextLabel m_skillName = null!;

    /// <param name="figure">The support unit's figure. Without one only the name of its skill is shown.</param>
    public void Setup(string skillName, SkeletonData? figure)
    {
        m_skillName.Text = skillName;
        m_figure.Data = figure;
        if (figure?.FindMotion(Joy) != null) m_figure.SetMotion(Joy, isLoop: true);
    }

    public void OnSkip() => Object.Destroy();

    public static string FigurePathOf(CharacterDataBase unit) => cCharacterResourcePath.GetPosePath(unit.ResourceId, 0);
}
