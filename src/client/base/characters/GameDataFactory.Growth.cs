namespace kvo.client;

/// <summary>Everything about a unit's growth that needs several tables.</summary>
public sealed partial class GameDataFactory
{
    /// <summary>Whether there is another class after this one.</summary>
    public bool AnyNextJob(int id, int addRank) => Tables.GetJobData(id, addRank) != null;

    public cUnitRankInfo GetUnitRankInfo(int rank) => Tables.UnitRankInfoTable.GetData(rank);

    /// <summary>The total experience of a unit when it reaches a level.</summary>
    public long GetUnitExp(int unitId, int level, eBattleObjectType type) => Tables.GetUnitExp(unitId, level, type);

    /// <summary>The first class rank in which a unit can have that level; 0 when there is none.</summary>
    public int GetUnitRank(int unitId, int level, eBattleObjectType type) => Tables.GetUnitRank(unitId, level, type);

    /// <summary>The gear that a unit's class asks for.</summary>
    public cEquipmentRankPattern? GetTargetEquipmentPatterns(int unitId, int evoRank) =>
        Tables.GetTargetEquipmentPatterns(unitId, evoRank);

    /// <summary>The shop's offer that awakens this kind of unit.</summary>
    public cItemUnitAwake? GetUnitAwakeItem(PlayerData? unit) =>
        unit == null ? null : ItemUnitAwakeTable.GetData(unit.Rarity, unit.JobSystemId);

    /// <summary>Adds the cards that this unit had before to the list, the latest one first.</summary>
    public List<int> GetBeforeClassIds(int unitCardId, List<int>? connection = null)
    {
        connection ??= [];
        while (unitCardId != 0 && UnitCards.FirstOrDefault(card => card.nextId == unitCardId) is { } before
            && !connection.Contains(before.id))
            connection.Add(unitCardId = before.id);
        return connection;
    }

    /// <summary>Adds the cards that this unit can still become to the list, the next one first.</summary>
    public List<int> GetAfterClassIds(int unitCardId, List<int>? connection = null)
    {
        connection ??= [];
        while (CardOf(unitCardId) is { } card && CardOf(card.nextId) != null && !connection.Contains(card.nextId))
            connection.Add(unitCardId = card.nextId);
        return connection;
    }
}
