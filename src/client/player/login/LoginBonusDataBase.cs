namespace kvo.client.player;

/// <summary>The sheets of the login bonus, which get a stamp each day, and the paths of their pictures.</summary>
public sealed class LoginBonusDataBase : Singleton<LoginBonusDataBase>
{
    public cLoginBonus? GetTableData(int id) =>
        MasterData.Table<cLoginBonusTable>(MasterDataTables.FILE_NAME_LOGIN_BONUS).GetData(id);

    /// <summary>The days of a sheet; empty when there is no such sheet.</summary>
    public cLoginBonusCellList GetCellData(int tableId) =>
        MasterData.Table<cLoginBonusCellTable>(MasterDataTables.FILE_NAME_LOGIN_BONUS_CELL).GetCellList(tableId);

    public string GetTitleLogoImagePath(string name) => $"LoginBonus/TitleLogo/{name}.png";
    public string GetBaseTitleLogoImagePath(int month) => $"LoginBonus/TitleLogo/Login_Base_Logo{month}.png";
    public string GetBgPath(string name) => $"LoginBonus/Bg/{name}.png";
}
