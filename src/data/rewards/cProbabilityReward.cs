namespace kvo.database;

/// <summary>A reward with a chance, which may be different for the first victory.</summary>
public sealed class cProbabilityReward : cReward
{
    int m_probability; // percent
    int m_firstProbability; // percent; 0: no special one

    public cProbabilityReward()
    {
    }

    public cProbabilityReward(string category, string name, long count, int probability, int firstProbability)
        : base(category, name, count)
    {
        m_probability = probability;
        m_firstProbability = firstProbability;
    }

    public int Probability => m_probability;
    public int FirstProbability => m_firstProbability;
    public bool IsFirstProbTarget => m_firstProbability != 0;
    public bool IsFirstPromised => m_firstProbability > 99;

    public int GetProbability(bool isFirst) => isFirst && IsFirstProbTarget ? m_firstProbability : m_probability;
}
