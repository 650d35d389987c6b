namespace kvo.content.sound.synthesis;

/// <summary>White noise that is the same on every machine.</summary>
struct Noise(int seed)
{
    int m_state = seed == 0 ? 1 : seed;

    /// <summary>Gives the next value, from -1 to 1.</summary>
    public double Next()
    {
        m_state ^= m_state << 13;
        m_state ^= m_state >>> 17;
        m_state ^= m_state << 5;
        return m_state / 2147483648.0;
    }
}
