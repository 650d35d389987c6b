namespace kvo.battle;

/// <summary>Hits that wait to be worked out, in the order in which they were struck.</summary>
public sealed class DamageCalcManager
{
    /// <summary>More than are mostly on their way at a time.</summary>
    const int Spares = 32;

    readonly List<DamageCalculator> m_hits = new(Spares);

    public DamageCalcManager()
    {
        for (int i = 0; i < Spares; i++) DamageCalculator.AddSpare(this);
    }

    /// <summary>
    /// How the hit falls that is being worked out; none in between. Conditions of talents ask for it.
    /// </summary>
    public eDamageCalcType NextHitType { get; internal set; }

    // One hit is worked out at a time, so these serve all of them.
    [field: NotState] internal TalentOption Option { get; } = new();
    [field: NotState] internal TalentExecutor BlockerTalents { get; } = new();

    [field: NotState] internal Stack<DamageCalculator> SpareHits { get; } = new(2 * Spares);
    [field: NotState] internal Stack<DamageCalculator.SharedTalents> SpareTalents { get; } = new(2 * Spares);

    /// <summary>From now on the hit belongs to the battle: whoever made it doesn't touch it again.</summary>
    public void Add(DamageCalculator hit) => m_hits.Add(hit);

    public void Action()
    {
        // A hit may call forth another one, such as a reflection, which is felt in the same step.
        for (int i = 0; i < m_hits.Count; i++) m_hits[i].Action();
        RemoveFelt();
    }

    /// <summary>Only hits that are due at once: delays don't count on while the clock stands still.</summary>
    public void HeldAction()
    {
        for (int i = 0; i < m_hits.Count; i++)
            if (m_hits[i].IsDue) m_hits[i].Action();
        RemoveFelt();
    }

    void RemoveFelt()
    {
        int waiting = 0;
        for (int i = 0; i < m_hits.Count; i++)
        {
            if (m_hits[i].IsWaiting) m_hits[waiting++] = m_hits[i];
            else m_hits[i].Release();
        }
        m_hits.RemoveRange(waiting, m_hits.Count - waiting);
    }
}
