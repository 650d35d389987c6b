/*
 * Collects the battle members that belong together in one table row.
 */
namespace kvo.database;

public sealed class cBattleMemberGroupData : DataRow
{
    public List<cBattleMemberData> dataList = [];
}
