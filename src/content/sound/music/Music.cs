namespace kvo.content.sound.music;

/// <summary>
/// A piece of music as two files. The intro ends with <paramref name="Turn"/> samples of the loop's beginning.
/// </summary>
sealed record Music(short[] Intro, short[] Loop, int Turn)
{
    /// <summary>
    /// The loop rotated so that it begins with its first bar, for places that play it without its intro.
    /// </summary>
    public short[] LoopFromStart() =>
        [.. Loop.AsSpan(Loop.Length - Turn * 2), .. Loop.AsSpan(0, Loop.Length - Turn * 2)];
}
