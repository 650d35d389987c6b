/*
 * Bundles starting characters in one row, whose id GetGroupData searches for.
 */
namespace kvo.database;

public sealed class cBattleNPCGroupData : DataRow
{
    public List<cBattleNPCData> dataList = [];
}
