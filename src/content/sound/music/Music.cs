namespace kvo.content.sound.music;

/// <summary>
/// A piece of music as two files. The intro ends with <paramref name="Turn"/> samples of the loop's beginning.
/// </summary>
sealed record Music(short[] Intro, short[] Loop, int Turn)
{
    /// <summary>The frame of the loop with its first bar, for places that play it without its intro.</summary>
    public int FirstBar => (Loop.Length / 2 - Turn) % (Loop.Length / 2);
}
