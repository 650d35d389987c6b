namespace kvo.window;

/// <summary>
/// Decides how many logic frames are due with each picture, and how much of the last one's way the picture shows. So
/// everything moves evenly, however quick monitor and machine are.
/// </summary>
sealed class FramePace
{
    /// <summary>How many frames one may stand for. The game stands still for the rest of a longer pause.</summary>
    public const int MostFrames = 10;

    /// <summary>
    /// A picture that comes by no more than this part of a frame after the last one was due still shows that one.
    /// </summary>
    const double Tolerance = 0.03;

    /// <summary>
    /// The time since the last frame was due, in frames. It is usually below 0, because frames are calculated before
    /// they are shown.
    /// </summary>
    double m_ahead;

    /// <summary>
    /// How many frames the last one stood for. Until the next one, the pictures show the way of all of them.
    /// </summary>
    int m_length = 1;

    /// <summary>The way from the frame before to the last one; 1 shows the last one as it is.</summary>
    public float Share => (float)(1.0 + m_ahead / m_length);

    /// <summary>Returns for how many frames the next one has to stand, or 0 if none is due yet.</summary>
    /// <param name="passed">The time since the picture before.</param>
    public int Advance(TimeSpan passed)
    {
        m_ahead += passed.TotalSeconds * Clock.FramesPerSecond;
        int due = (int)Math.Ceiling(m_ahead - Tolerance);
        if (due <= 0) return 0;

        m_ahead = Math.Min(0.0, m_ahead - due);
        return m_length = Math.Min(due, MostFrames);
    }
}
