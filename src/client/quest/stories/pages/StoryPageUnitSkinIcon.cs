namespace kvo.client.quest;

/// <summary>One of a unit's looks. It is grey if the player doesn't have it.</summary>
public sealed class StoryPageUnitSkinIcon : Component
{
    [Template] CharaFaceResourceIcon m_face = null!;

    /// <summary>Shown when the player doesn't have this look.</summary>
    [Template] SceneObject notAvailable = null!;

    public bool IsAvailable { get; private set; }

    public void Setup(StoryPageStateDetailData.Skin skin, PlayerData unit, Action onClick)
    {
        IsAvailable = skin.IsAvailable;
        notAvailable.IsActive = !skin.IsAvailable;
        m_face.Setup(skin.ResourceId, unit.RarityData.idName, unit.ClassId, unit.Attribute.Id, "", _ => onClick());
        var colors = new GraphicColors();
        colors.Add(m_face.Object);
        colors.SetEffective(skin.IsAvailable);
    }

    public void SelectFrame(bool isSelected) => m_face.SelectFrame(isSelected);
}
