/*
 * Finds the cost of a class change by rarity and reached rank together; a pair without a row gives
 * null.
 */
namespace kvo.database;

public sealed class ClassChangeCostTable : DataTable<ClassChangeCost>
{
    public ClassChangeCost? GetData(int rarityId, int times) =>
        table.FirstOrDefault(row => row.rarity == rarityId && row.times == times);
}
