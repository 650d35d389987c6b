namespace kvo.content.sound.music;

/// <summary>
/// A piece as two files. <paramref name="Turn"/> samples of the loop's beginning stand at the end of the intro.
/// </summary>
sealed record Music(short[] Intro, short[] Loop, int Turn)
{
    /// <summary>
    /// The loop turned so that it begins with its first bar, for places that play it without its intro.
    /// </summary>
    public short[] LoopFromStart() =>
        [.. Loop.AsSpan(Loop.Length - Turn * 2), .. Loop.AsSpan(0, Loop.Length - Turn * 2)];
}
