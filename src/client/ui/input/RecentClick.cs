namespace kvo.client.ui;

/// <summary>
/// Remembers a click, so that the second half of a double click isn't taken for a click on whatever has appeared there.
/// </summary>
public struct RecentClick
{
    const float DoubleClickSeconds = 0.4f, DoubleClickPixels = 8f;

    Vector2 m_place;
    float m_time;

    /// <param name="place">Its place on the screen.</param>
    public static RecentClick At(Vector2 place) => new() { m_place = place, m_time = Clock.UnscaledNow };

    public readonly bool IsRepeatedAt(Vector2 place) =>
        Clock.UnscaledNow - m_time < DoubleClickSeconds && Vector2.Distance(place, m_place) < DoubleClickPixels;
}
