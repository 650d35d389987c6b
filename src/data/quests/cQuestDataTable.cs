/*
 * Holds the quests and can copy their ids, in table order, into a new array.
 */
namespace kvo.database;

public sealed class cQuestDataTable : IdTable<cQuestData>
{
    public int[] GetIds() => [.. table.Select(row => row.id)];
}
