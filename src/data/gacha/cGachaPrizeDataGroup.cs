/*
 * Ties prizes to the id by which cGachaPrizeDataTable.GetData finds them.
 */
namespace kvo.database;

public sealed class cGachaPrizeDataGroup
{
    string id = "";
    cGachaPrizeData[] prizes = [];

    public string Id => id;
    public cGachaPrizeData[] Prizes => prizes;
}
