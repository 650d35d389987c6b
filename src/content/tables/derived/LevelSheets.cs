using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>
/// Creates the tables of units' experience, one for each rarity, from the columns of a single table.
/// </summary>
static class LevelSheets
{
    public static void Add(SheetBook book)
    {
        var levels = book["exp/unit_exp"];
        var byRarity = levels.Derive("exp/levels", "rarityId", "table");
        book.Add(byRarity);
        foreach (var rarity in book["exp/unit_rarity"].Rows)
        {
            foreach (var level in levels.Rows.Where(level => level[rarity["idName"]] != ""))
                byRarity.Add(level.Line, [rarity["id"], level[rarity["idName"]]]);
        }
    }
}
