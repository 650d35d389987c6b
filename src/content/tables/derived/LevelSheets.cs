using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>The experience of units stands in a column for each rarity; the game wants a table for each.</summary>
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
