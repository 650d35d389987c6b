/*
 * Holds all prize tables in one asset and finds one by its text id, or null.
 */
namespace kvo.database;

public sealed class cSubSkillPrizeTableCollection : DataAsset
{
    cSubSkillPrizeTable[] tables = [];

    public cSubSkillPrizeTable[] Tables => tables;

    public cSubSkillPrizeTable? GetTable(string id) => tables.FirstOrDefault(prizes => prizes.Id == id);
}
