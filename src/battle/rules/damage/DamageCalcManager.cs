namespace kvo.battle;

/// <summary>The hits that wait for their calculation, in the order in which they were made.</summary>
public sealed class DamageCalcManager
{
    /// <summary>More hits than there usually are at a time.</summary>
    const int Spares = 32;

    /// <summary>
    /// More hits than a fight can need at a time. A talent that answers every hit, even its own, would go on for ever.
    /// </summary>
    const int MostHits = 1000;

    readonly List<DamageCalculator> m_hits = new(Spares);

    public DamageCalcManager()
    {
        for (int i = 0; i < Spares; i++) DamageCalculator.AddSpare(this);
    }

    /// <summary>
    /// The type of the hit that is being calculated; None at other times. Conditions of talents ask for it.
    /// </summary>
    public eDamageCalcType NextHitType { get; internal set; }

    // Only one hit is calculated at a time, so these are used for all of them.
    [field: NotState] internal TalentOption Option { get; } = new();
    [field: NotState] internal TalentExecutor BlockerTalents { get; } = new();

    [field: NotState] internal Stack<DamageCalculator> SpareHits { get; } = new(2 * Spares);
    [field: NotState] internal Stack<DamageCalculator.SharedTalents> SpareTalents { get; } = new(2 * Spares);

    /// <summary>
    /// Adds a hit. It belongs to the battle from now on, and whoever made it must not use it any more.
    /// </summary>
    public void Add(DamageCalculator hit)
    {
        if (m_hits.Count < MostHits) m_hits.Add(hit);
        else hit.Release();
    }

    public void Action()
    {
        // A hit may cause another one, such as a reflection. That one is calculated in the same step.
        for (int i = 0; i < m_hits.Count; i++) m_hits[i].Action();
        if (m_hits.Count == MostHits) Log.Error("Talents answer one another's hits without end.");
        RemoveResolved();
    }

    /// <summary>
    /// Calculates only hits that are due at once. Delays aren't counted while the clock stands still.
    /// </summary>
    public void HeldAction()
    {
        for (int i = 0; i < m_hits.Count; i++)
            if (m_hits[i].IsDue) m_hits[i].Action();
        RemoveResolved();
    }

    void RemoveResolved()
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
