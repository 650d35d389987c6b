/*
 * Gathers rows of several sheets into the new sheet "goods", which pairs the words used in rewards
 * with the resource id. Each source has its own rule for both names, and AddAll applies it to
 * every row.
 */
using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>Everything that can be given, paid or won, by its name in rewards and by its resource id.</summary>
static class GoodsSheets
{
    public static void Add(SheetBook book)
    {
        var goods = new Sheet("goods", "items.tsv", 1, ["reward", "rid"]);
        book.Add(goods);
        // Category "point" and name "gold" give "point gold" and "wallet.point.gold".
        AddAll("items", row => ($"{row["category"]} {row["name"]}", $"wallet.{row["category"]}.{row["name"]}"));
        AddAll("items/item_template", row => ($"item {row["item_id"]}", row["item_id"]));
        // The two names come from different columns here, as the resource id is written in the
        // sheet itself.
        AddAll("equipment", row => ($"equip {row["id"]}", row["item_id"]));
        AddAll("units", row => ($"unit {row["id"]}", $"unit.{row["id"]}"));
        AddAll("supports", row => ($"bom {row["id"]}", $"bom.{row["id"]}"));
        AddAll("abilities/attach_ability_data", row => ($"attachable {row["id"]}", $"skill.attachable.{row["id"]}"));

        void AddAll(string name, Func<SheetRow, (string Reward, string Rid)> names)
        {
            foreach (var row in book[name].Rows)
            {
                var (reward, rid) = names(row);
                goods.Add(row.Line, [reward, rid]);
            }
        }
    }
}
