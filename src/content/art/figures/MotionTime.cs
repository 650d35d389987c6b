namespace kvo.content.art.figures;

/// <summary>Clips count frames, the engine counts seconds.</summary>
static class MotionTime
{
    const float FramesPerSecond = 30f;

    public static float OfFrame(float frame) => frame / FramesPerSecond;

    /// <summary>
    /// The time of an event. It is a tenth of a frame late, so that rounding down to whole frames gives this frame.
    /// </summary>
    public static float OfEvent(int frame) => (frame + 0.1f) / FramesPerSecond;

    /// <summary>
    /// When a figure closes its eyes for a moment, and when it opens them again. Each figure has its own moment, so
    /// that people beside each other don't blink at the same time.
    /// </summary>
    /// <param name="length">How many frames its motion takes.</param>
    public static (float Closed, float Open) OfBlink(string figure, int length)
    {
        const int Frames = 4;
        uint number = figure.Aggregate(0u, static (number, letter) => 41 * number + letter);
        int frame = 10 + (int)(number % (uint)Math.Max(1, length - 20));
        return (OfFrame(frame), OfFrame(frame + Frames));
    }
}
