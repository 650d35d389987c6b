namespace kvo.client.ui;

/// <summary>The target of a clip that fades a map.</summary>
public sealed class cTimelineMapViewFadeBase : Component
{
    public List<SpriteView> m_fadeObjects { get; } = [];
    public List<Particles> m_fadeParticles { get; } = [];
}
