/*
 * Ties extra prizes to the id by which cGachaExtraPrizeDataTable.GetData finds them.
 */
namespace kvo.database;

public sealed class cGachaExtraPrizeDataGroup
{
    string id = "";
    cGachaExtraPrizeData[] prizes = [];

    public string Id => id;
    public cGachaExtraPrizeData[] Prizes => prizes;
}
