/*
 * Finds the looks of a unit, either one by its skin number, with null for no match, or all of them
 * together.
 */
namespace kvo.database;

public sealed class cUnitSkinTable : DataTable<cUnitSkin>
{
    public cUnitSkin? GetData(int unit_card_id, int skin_id) =>
        table.FirstOrDefault(row => row.unit_card_id == unit_card_id && row.skin_id == skin_id);

    /// <summary>
    /// Builds a new list at each call, so callers may sort or shorten it, but its rows are the
    /// table's own objects. A unit without skins gives an empty list.
    /// </summary>
    public List<cUnitSkin> GetSingleUnitAllSkinData(int unit_card_id) =>
        [.. table.Where(row => row.unit_card_id == unit_card_id)];
}
