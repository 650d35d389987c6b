namespace kvo.client.ui;

/// <summary>
/// Remembers a click, so that the second half of a double click isn't taken for a click on whatever has appeared there.
/// </summary>
public struct RecentClick
{
    /// <summary>The time that desktops allow for a double click, and how far its halves may lie apart.</summary>
    const float DoubleClickSeconds = 0.5f, DoubleClickPixels = 8f;

    Vector2 m_place;

    public float Time { get; private init; }

    /// <param name="place">Its place on the screen.</param>
    public static RecentClick At(Vector2 place) => new() { m_place = place, Time = Clock.UnscaledNow };

    public readonly bool IsRepeatedAt(Vector2 place) =>
        Clock.UnscaledNow - Time < DoubleClickSeconds && Vector2.Distance(place, m_place) < DoubleClickPixels;
}
