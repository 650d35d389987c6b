namespace kvo.content.art.figures;

/// <summary>Clips count frames, the engine counts seconds.</summary>
static class MotionTime
{
    const float FramesPerSecond = 30f;

    public static float OfFrame(float frame) => frame / FramesPerSecond;

    /// <summary>
    /// A tenth of a frame later, so that a time cut to whole frames gives this frame in spite of rounding.
    /// </summary>
    public static float OfEvent(int frame) => (frame + 0.1f) / FramesPerSecond;
}
