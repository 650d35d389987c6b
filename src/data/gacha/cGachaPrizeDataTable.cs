/*
 * Finds a prize table by scanning the rows; an unknown id gives null.
 */
namespace kvo.database;

public sealed class cGachaPrizeDataTable : DataTable<cGachaPrizeDataGroup>
{
    public cGachaPrizeDataGroup[] Prizes => table;

    public cGachaPrizeDataGroup? GetData(string id) => table.FirstOrDefault(row => row.Id == id);
}
