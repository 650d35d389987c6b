namespace kvo.battle;

/// <summary>Hits that wait to be worked out, in the order in which they were struck.</summary>
public sealed partial class DamageCalcManager(GameSystem battle)
{
    readonly List<DamageCalculator> m_hits = [];

    GameSystem Battle => battle;

    /// <summary>How the hit falls that is being worked out; none in between. Conditions of talents ask for it.</summary>
    public eDamageCalcType NextHitType { get; internal set; }

    public void Add(DamageCalculator? hit)
    {
        if (hit is not null) m_hits.Add(hit);
    }

    public void Action()
    {
        // A hit may call forth another one, such as a reflection, which is felt in the same step.
        for (int i = 0; i < m_hits.Count; i++) m_hits[i].Action();
        m_hits.RemoveAll(static hit => !hit.IsWaiting);
    }

    /// <summary>Only hits that are due at once: delays don't count on while the clock stands still.</summary>
    public void HeldAction()
    {
        for (int i = 0; i < m_hits.Count; i++)
            if (m_hits[i].IsDue) m_hits[i].Action();
        m_hits.RemoveAll(static hit => !hit.IsWaiting);
    }
}
