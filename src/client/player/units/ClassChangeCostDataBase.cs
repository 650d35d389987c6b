/*
 * Looks up the cost of a class change by rarity and times. Init has to load the table first, since
 * GetData returns null without it.
 */
namespace kvo.client.player;

public sealed class ClassChangeCostDataBase : TableSingleton<ClassChangeCostDataBase>
{
    ClassChangeCostTable? m_classChangeCostTable;

    public override void Init() =>
        m_classChangeCostTable = DataBaseManager.Instance.LoadFromCache<ClassChangeCostTable>(
            MasterDataTables.FILE_NAME_CLASS_CHANGE_COST_TABLE);

    public ClassChangeCost? GetData(int rarityId, int times) => m_classChangeCostTable?.GetData(rarityId, times);
}
