namespace kvo.battle;

/// <summary>
/// The only source of random numbers in a battle. Screens, sounds and effects have others, so a recorded battle with
/// the same seed gets the same numbers.
/// </summary>
public sealed class GameRandom(int seed)
{
    readonly RandomGenerator m_generator = new(seed);

    public RandomState State
    {
        get => m_generator.State;
        set => m_generator.State = value;
    }

    /// <summary>A number below <paramref name="max"/>. An empty range gives <paramref name="min"/>.</summary>
    public int Range(int min, int max) => m_generator.Range(min, max);

    /// <summary>A number between both ends, which are included.</summary>
    public float Range(float min, float max) => m_generator.Range(min, max);
}
