/*
 * Finds extra prizes by scanning the rows; the first matching id wins, and an unknown one gives
 * null.
 */
namespace kvo.database;

public sealed class cGachaExtraPrizeDataTable : DataTable<cGachaExtraPrizeDataGroup>
{
    public cGachaExtraPrizeDataGroup[] Prizes => table;

    public cGachaExtraPrizeDataGroup? GetData(string id) => table.FirstOrDefault(row => row.Id == id);
}
