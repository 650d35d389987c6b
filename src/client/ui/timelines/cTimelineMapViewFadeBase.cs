namespace kvo.client.ui;

/// <summary>The target of a clip that fades a map.</summary>
public sealed class cTimelineMapViewFadeBase : Component
{
    /// <summary>The colours that things had before their first fade, such as those of the night.</summary>
    readonly Dictionary<SpriteView, Color> m_ownColors = [];

    public List<SpriteView> m_fadeObjects { get; } = [];
    public List<Particles> m_fadeParticles { get; } = [];

    /// <summary>Changes the colour of all pictures on the map. White shows them in their own colours.</summary>
    public void SetColor(Color color)
    {
        foreach (var sprite in m_fadeObjects)
        {
            if (!m_ownColors.TryGetValue(sprite, out var own)) m_ownColors[sprite] = own = sprite.Color;
            sprite.Color = own * color;
        }
    }
}
