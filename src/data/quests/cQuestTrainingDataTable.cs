/*
 * Holds the quest trainings and picks out those with given ids.
 */
namespace kvo.database;

public sealed class cQuestTrainingDataTable : IdTable<cQuestTrainingData>
{
    /// <summary>
    /// Evaluated lazily, in table order rather than the order of ids. Unknown ids are skipped, and
    /// a repeated id doesn't repeat its row.
    /// </summary>
    public IEnumerable<cQuestTrainingData> GetData(IEnumerable<int> ids) => table.Where(row => ids.Contains(row.id));
}
