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
}
