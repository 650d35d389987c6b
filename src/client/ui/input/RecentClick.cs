namespace kvo.client.ui;

/// <summary>
/// Remembers a click, so that the second half of a double click isn't taken for a click on whatever has appeared there.
/// </summary>
public struct RecentClick
{
    /// <summary>
    /// The time that desktops allow for a double click. Where the first half removes something, only slow second
    /// halves reach what lies behind it.
    /// </summary>
    public const float SlowSeconds = 0.5f;

    const float DoubleClickSeconds = 0.3f, DoubleClickPixels = 8f;

    Vector2 m_place;

    public float Time { get; private init; }

    /// <param name="place">Its place on the screen.</param>
    public static RecentClick At(Vector2 place) => new() { m_place = place, Time = Clock.UnscaledNow };

    /// <param name="seconds">How long the second half may take.</param>
    public readonly bool IsRepeatedAt(Vector2 place, float seconds = DoubleClickSeconds) =>
        Clock.UnscaledNow - Time < seconds && Vector2.Distance(place, m_place) < DoubleClickPixels;
}
