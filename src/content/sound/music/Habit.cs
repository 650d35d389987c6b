using kvo.content.sound.synthesis;

namespace kvo.content.sound.music;

/// <summary>
/// Makes players sound human: each is a little early, late, loud or soft, and always at the same places.
/// </summary>
static class Habit
{
    /// <summary>The habit of a player (from 0) at a struck word (from 1), from -1 to 1.</summary>
    public static double Of(int word, int player)
    {
        int seed = unchecked((int)((uint)(word + 1) * 2654435761u) ^ ((player + 1) * 40503));
        return new Noise(seed).Next();
    }
}
