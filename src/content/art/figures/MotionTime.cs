namespace kvo.content.art.figures;

/// <summary>Clips count frames, the engine counts seconds.</summary>
static class MotionTime
{
    const float FramesPerSecond = 30f;

    public static float OfFrame(float frame) => frame / FramesPerSecond;

    /// <summary>
    /// Gives the time of an event, a tenth of a frame late, so that a time cut to whole frames gives this frame in
    /// spite of rounding.
    /// </summary>
    public static float OfEvent(int frame) => (frame + 0.1f) / FramesPerSecond;
}
