namespace kvo.client.resources;

/// <summary>What several tables together tell of a unit's growth.</summary>
public sealed partial class GameDataFactory
{
    /// <summary>Another class change is possible.</summary>
    public bool AnyNextJob(int id, int addRank) => GetJobData(id, addRank) != null;

    public cUnitRankInfo GetUnitRankInfo(int rank) => UnitRankInfoTable.GetData(rank);

    /// <summary>All the experience that a level takes.</summary>
    public long GetUnitExp(int unitId, int level, eBattleObjectType type) => UnitExperience.GetExp(RarityOf(unitId, type), level);

    /// <summary>The first class rank at which a card can have that level, 0 when there is none.</summary>
    public int GetUnitRank(int unitId, int level, eBattleObjectType type)
    {
        int rarity = RarityOf(unitId, type);
        for (int i = 0; i < UnitRankInfoTable.table.Length; i++)
            if (UnitCommonDataManager.Instance.GetMaxLevel(rarity, i) >= level) return UnitRankInfoTable.table[i].rank;
        return 0;
    }

    /// <summary>The gear that a unit's class asks for.</summary>
    public cEquipmentRankPattern? GetTargetEquipmentPatterns(int unitId, int evoRank) =>
        m_unitCards.TryGetValue(unitId, out var card) && GetJobData(card.classId, evoRank) is { } job
            ? EquipmentManager.Instance.GetTargetEquipmentPatterns(job.equipmentPattern)
            : null;

    /// <summary>The goods that awaken units like this one.</summary>
    public cItemUnitAwake? GetUnitAwakeItem(PlayerData? unit) => unit == null ? null : ItemUnitAwakeTable.GetData(unit.Rarity, unit.JobSystemId);

    /// <summary>The cards that it was before, the last one first, added to the list.</summary>
    public List<int> GetBeforeClassIds(int unitCardId, List<int>? connection = null)
    {
        connection ??= [];
        while (unitCardId != 0 && UnitCards.FirstOrDefault(card => card.nextId == unitCardId) is { } before && !connection.Contains(before.id))
            connection.Add(unitCardId = before.id);
        return connection;
    }

    /// <summary>The cards that it can become, the next one first, added to the list.</summary>
    public List<int> GetAfterClassIds(int unitCardId, List<int>? connection = null)
    {
        connection ??= [];
        while (m_unitCards.TryGetValue(unitCardId, out var card) && m_unitCards.ContainsKey(card.nextId) && !connection.Contains(card.nextId))
            connection.Add(unitCardId = card.nextId);
        return connection;
    }

    int RarityOf(int unitId, eBattleObjectType type) => GetUnitCard(unitId, type)?.rarityId ?? 0;
}
