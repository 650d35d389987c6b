/*
 * Selects training difficulties by quest or by a set of row ids, as queries that run anew whenever
 * they are enumerated.
 */
namespace kvo.database;

public sealed class cTrainingEventMenuDataTable : IdTable<cTrainingEventMenuData>
{
    public IEnumerable<cTrainingEventMenuData> GetMenuListData(int questID) =>
        table.Where(row => row.quest_id == questID);

    /// <summary>
    /// Rows come in table order, not in that of the ids; unknown ids are skipped and repeated ones
    /// give their row once.
    /// </summary>
    public IEnumerable<cTrainingEventMenuData> GetData(IEnumerable<int> ids) =>
        table.Where(row => ids.Contains(row.id));
}
