/*
 * Finds a login bonus by scanning the master table for its id; null if none matches.
 */
namespace kvo.client.shop;

public sealed class LoginBonusDataBase : Singleton<LoginBonusDataBase>
{
    public cLoginBonus? GetTableData(int id) => Array.Find(MasterData.Table<cLoginBonusTable>(MasterDataTables.FILE_NAME_LOGIN_BONUS).table, row => row.id == id);
}
