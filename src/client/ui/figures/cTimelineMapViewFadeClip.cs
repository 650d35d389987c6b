/*
 * Colours the cTimelineMapViewFadeBase on the clip's target together with its particle systems,
 * and does nothing when the target has none. Starting the graph stops the particles from throwing,
 * each advance gives map and particles the same mixed colour, and leaving plays the particles
 * again. The two colours can be set through cTimelineMapViewFadeProxyRegister.
 */
namespace kvo.client.ui;

/// <summary>Tints a map and everything on it. Glittering things on it rest meanwhile.</summary>
public sealed class cTimelineMapViewFadeClip : TimelineClip
{
    [Template] Color m_startColorValue = Color.White;
    [Template] Color m_endColorValue = Color.White;

    public Color startColorValue { get => m_startColorValue; set => m_startColorValue = value; }
    public Color endColorValue { get => m_endColorValue; set => m_endColorValue = value; }

    protected override void OnGraphStart(SceneObject? target)
    {
        foreach (var system in Of(target)?.m_fadeParticles ?? []) system.StopThrowing();
    }

    protected override void OnAdvance(SceneObject? target, float time, float length)
    {
        if (Of(target) is not { } map) return;

        // At time 1 of length 4 the mix is a quarter of the way to the end colour. A length of 0
        // goes straight to the end colour, which avoids a division by zero.
        var color =
            Color.Lerp(m_startColorValue, m_endColorValue, length > 0f ? Math.Clamp(time / length, 0f, 1f) : 1f);
        map.SetColor(color);
        foreach (var system in map.m_fadeParticles) system.Color = color;
    }

    protected override void OnLeave(SceneObject? target)
    {
        if (Of(target) is not { } map) return;

        foreach (var system in map.m_fadeParticles) system.Play();
        // Sets the exact end colour, wherever the last advance stopped.
        map.SetColor(m_endColorValue);
    }

    static cTimelineMapViewFadeBase? Of(SceneObject? target) => target?.Get<cTimelineMapViewFadeBase>();
}

public sealed class cTimelineMapViewFadeProxyRegister : cTimelineProxyRegisterBase<cTimelineMapViewFadeClip, Color>
{
    protected override void DoSetData(cTimelineMapViewFadeClip clip, Color start, Color end)
    {
        clip.startColorValue = start;
        clip.endColorValue = end;
    }
}
