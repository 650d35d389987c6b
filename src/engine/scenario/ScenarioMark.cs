using kvo.engine.text;
using kvo.engine.timelines;

namespace kvo.engine.scenario;

/// <summary>A short sign in a bubble over an actor's head, such as "!" or "zzz".</summary>
public sealed class ScenarioMark : Component
{
    const float Seconds = 1.8f;
    const float ComingSeconds = 0.25f;

    [Template] TextLabel m_text = null!;

    /// <summary>How far the bubble is from the character's middle, towards the middle of the stage.</summary>
    [Template] float m_aside = 120f;

    ScenarioActor? m_actor;
    float m_age;

    internal void Show(ScenarioActor actor, string text)
    {
        m_text.Text = text;
        m_actor = actor;
        Follow(actor);
        Place.LocalScale = Vector3.Zero;
        Object.IsActive = true;
    }

    protected override void OnFrame()
    {
        m_age += Clock.UnscaledFrameTime;
        if (m_actor is { IsLeaving: false }) Follow(m_actor);
        else m_age = MathF.Max(m_age, Seconds - ComingSeconds);
        float left = MathF.Min(m_age, Seconds - m_age) / ComingSeconds;
        Place.LocalScale = new Vector3(Ease.BackOut.Apply(Math.Clamp(left, 0f, 1f)));
        if (m_age >= Seconds) Object.Destroy();
    }

    void Follow(ScenarioActor actor)
    {
        float x = actor.Place.LocalPosition.X;
        Place.LocalPosition = Place.LocalPosition with { X = x + (x > 0f ? -m_aside : m_aside) };
    }
}
