/*
 * Finds the group of joining characters by id, with a look-up of its own.
 */
namespace kvo.database;

public sealed class cBattleMemberDataTable : DataTable<cBattleMemberGroupData>
{
    public cBattleMemberGroupData? GetGroupData(int id) => table.FirstOrDefault(row => row.id == id);
}
