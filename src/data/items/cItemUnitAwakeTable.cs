/*
 * Finds an offer by rarity and job category together; a job_category of -1 is compared literally,
 * not as a wildcard.
 */
namespace kvo.database;

public sealed class cItemUnitAwakeTable : DataTable<cItemUnitAwake>
{
    public cItemUnitAwake? GetData(int rarityId, int jobCategory) =>
        table.FirstOrDefault(row => row.rarityId == rarityId && row.job_category == jobCategory);
}
