/*
 * Finds the characters of a battle's start in two steps: first the group by its row id, then the
 * entry by its summon point.
 */
namespace kvo.database;

public sealed class cBattleNPCDataTable : DataTable<cBattleNPCGroupData>
{
    public cBattleNPCGroupData? GetGroupData(int id) => table.FirstOrDefault(row => row.id == id);

    /// <summary>
    /// Null if either the group or the entry is missing; of entries with the same point, the first
    /// wins.
    /// </summary>
    public cBattleNPCData? GetData(int id, int summonPointId) =>
        GetGroupData(id)?.dataList.FirstOrDefault(entry => entry.summonPointId == summonPointId);
}
