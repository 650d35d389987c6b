/*
 * Finds a prize table by its text id in the master data that Init reads; before Init, lookups go
 * to an empty collection.
 */
namespace kvo.client.player;

/// <summary>The abilities that each quest can give.</summary>
public sealed class SubSkillPrizeTableDataBase : TableSingleton<SubSkillPrizeTableDataBase>
{
    cSubSkillPrizeTableCollection m_tables = new();

    public override void Init() =>
        m_tables = MasterData.Table<cSubSkillPrizeTableCollection>(MasterDataTables.FILE_NAME_SUB_SKILL_PRIZE_TABLE);

    public cSubSkillPrizeTable? GetPrizeTable(string id) => m_tables.GetTable(id);
}
