using ServerData;

namespace kvo.client.player;

/// <summary>The player's units by their numbers, in the order in which they arrived.</summary>
sealed class UnitStock
{
    readonly Dictionary<int, UnitBasisData> m_units = [];

    /// <summary>
    /// The units that arrived with the last reply. Those of the very first reply don't count as new.
    /// </summary>
    public HashSet<int> NewFaces { get; } = [];

    public IReadOnlyCollection<UnitBasisData> All => m_units.Values;
    public IEnumerable<int> InvIds => m_units.Keys;

    public UnitBasisData? Find(int invId) => m_units.GetValueOrDefault(invId);

    public UnitBasisData? FindCard(int cardId)
    {
        foreach (var unit in m_units.Values)
            if (unit.CharaId == cardId) return unit;
        return null;
    }

    public void Set(IEnumerable<PlayerUnit> units)
    {
        bool hadAny = m_units.Count > 0;
        NewFaces.Clear();
        foreach (var unit in units)
        {
            if (hadAny && !m_units.ContainsKey(unit.invId)) NewFaces.Add(unit.invId);
            m_units[unit.invId] = new UnitBasisData(unit);
        }
    }
}
