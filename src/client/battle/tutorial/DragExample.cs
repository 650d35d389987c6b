namespace kvo.client.battle;

/// <summary>A hand that shows again and again how something is dragged from one place to another.</summary>
public sealed class DragExample : Component
{
    const float PressAt = 0.3f, LeaveAt = 0.6f, ArriveAt = 1.6f, GoneAt = 2f, Seconds = 2.5f;
    const float PressedSize = 0.86f;

    /// <summary>The distance between the middle of the words and the dragged thing.</summary>
    const float WordsAway = 232f;

    [Template] SceneObject m_hand = null!;
    [Template] FadeGroup m_fade = null!;
    [Template] SceneObject m_words = null!;

    Vector2 m_from, m_to;
    float m_begin;

    /// <summary>
    /// Both places count from the middle of the screen. The words stand beside the first one, where there is more room.
    /// </summary>
    public void Show(Vector2 from, Vector2 to)
    {
        (m_from, m_to, m_begin) = (from, to, Clock.UnscaledNow);
        float side = from.X < 0f ? WordsAway : -WordsAway;
        m_words.Place.LocalPosition = new Vector3(from.X + side, from.Y, 0f);
        Object.IsActive = true;
    }

    // Hot: every frame.
    protected override void OnFrame()
    {
        float time = (Clock.UnscaledNow - m_begin) % Seconds;
        var place = Vector2.Lerp(m_from, m_to, Ease.InOutCubic.Apply(Share(time, LeaveAt, ArriveAt)));
        m_hand.Place.LocalPosition = new Vector3(place, 0f);
        float size = time is > PressAt and < ArriveAt ? PressedSize : 1f;
        m_hand.Place.LocalScale = new Vector3(size, size, 1f);
        m_fade.Alpha = Share(time, 0f, PressAt) - Share(time, ArriveAt, GoneAt);
    }

    static float Share(float time, float start, float end) => Math.Clamp((time - start) / (end - start), 0f, 1f);
}
