namespace kvo.engine.numbers;

/// <summary>
/// Random numbers that a seed or a stored state repeats on every machine (xoshiro128**). Each draw moves the state by
/// exactly one step, whatever its range.
/// </summary>
public sealed class RandomGenerator
{
    uint m_a, m_b, m_c, m_d;

    public RandomGenerator(int seed) => Seed(seed);

    public RandomState State
    {
        get => new(m_a, m_b, m_c, m_d);
        set
        {
            if (value == default) throw new ArgumentException("From this state only zeros would follow.");
            (m_a, m_b, m_c, m_d) = value;
        }
    }

    public void Seed(int seed)
    {
        // Neighbouring seeds have to give unrelated numbers, so the seed is mixed.
        ulong mixed = (uint)seed;
        ulong low = Mix(ref mixed);
        ulong high = Mix(ref mixed);
        State = new((uint)low, (uint)(low >> 32), (uint)high, (uint)(high >> 32));
    }

    /// <summary>Draws a whole number without the upper end; an empty range gives <paramref name="min"/>.</summary>
    public int Range(int min, int max)
    {
        uint count = max > min ? (uint)((long)max - min) : 0;
        return (int)(min + (long)((ulong)Next() * count >> 32));
    }

    /// <summary>Draws a number of a range, both ends included.</summary>
    public float Range(float min, float max)
    {
        // The sum is made in double precision, so that rounding never steps over an end.
        return (float)(min + ((double)max - min) * (Next() / (double)uint.MaxValue));
    }

    uint Next()
    {
        uint result = BitOperations.RotateLeft(m_b * 5, 7) * 9;
        uint shifted = m_b << 9;
        m_c ^= m_a;
        m_d ^= m_b;
        m_b ^= m_c;
        m_a ^= m_d;
        m_c ^= shifted;
        m_d = BitOperations.RotateLeft(m_d, 11);
        return result;
    }

    static ulong Mix(ref ulong state)
    {
        ulong mixed = state += 0x9E3779B97F4A7C15;
        mixed = (mixed ^ mixed >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return mixed ^ mixed >> 31;
    }
}
