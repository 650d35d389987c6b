using kvo.engine.numbers;

namespace kvo.battle;

/// <summary>
/// The only source of chance inside a battle. Screens, sounds and effects draw elsewhere, so a recorded battle that is
/// played again with the same seed meets the same luck.
/// </summary>
public sealed class GameRandom(int seed)
{
    readonly RandomGenerator m_generator = new(seed);

    public RandomState State
    {
        get => m_generator.State;
        set => m_generator.State = value;
    }

    /// <summary>Without the upper end; an empty range gives <paramref name="min"/>.</summary>
    public int Range(int min, int max) => m_generator.Range(min, max);

    /// <summary>With both ends.</summary>
    public float Range(float min, float max) => m_generator.Range(min, max);
}
