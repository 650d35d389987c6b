/*
 * Finds items by a scan over item_id; null means no such item.
 */
namespace kvo.database;

public sealed class cItemTemplateTable : DataTable<cItemTemplate>
{
    public cItemTemplate? GetData(string rid) => table.FirstOrDefault(row => row.item_id == rid);
}
