/*
 * Yields all rows with an id, lazily, because several patterns can share it.
 */
namespace kvo.database;

public sealed class cEquipmentRankPatternTable : DataTable<cEquipmentRankPattern>
{
    public IEnumerable<cEquipmentRankPattern> GetPatterns(int id) => table.Where(row => row.id == id);
}
