using ServerData;

namespace kvo.client.player;

/// <summary>Units by instance id, in the order in which they first came.</summary>
sealed class UnitStock
{
    readonly Dictionary<int, UnitBasisData> m_units = [];

    /// <summary>The units that came with the last reply. The very first reply marks nobody.</summary>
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

    public IReadOnlyCollection<PlayerUnit> Set(IEnumerable<PlayerUnit> units)
    {
        var list = units as IReadOnlyCollection<PlayerUnit> ?? [.. units];
        bool hadAny = m_units.Count > 0;
        NewFaces.Clear();
        foreach (var unit in list)
        {
            if (hadAny && !m_units.ContainsKey(unit.invId)) NewFaces.Add(unit.invId);
            m_units[unit.invId] = new UnitBasisData(unit);
        }
        return list;
    }
}
