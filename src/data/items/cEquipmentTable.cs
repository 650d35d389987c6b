/*
 * Adds a lookup by the item_id string; it gives null without a match.
 */
namespace kvo.database;

public sealed class cEquipmentTable : IdTable<cEquipment>
{
    public cEquipment? GetData(string itemId) => table.FirstOrDefault(row => row.item_id == itemId);
}
