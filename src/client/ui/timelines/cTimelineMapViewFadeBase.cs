namespace kvo.client.ui;

/// <summary>What a timeline fades on a map.</summary>
public sealed class cTimelineMapViewFadeBase : Component
{
    public List<SpriteView> m_fadeObjects { get; } = [];
    public List<Particles> m_fadeParticles { get; } = [];
}
