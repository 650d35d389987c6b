using System.Text.RegularExpressions;
using kvo.content.art;
using kvo.content.tables.sheets;
using kvo.engine.loop;

namespace kvo.content.tables.checks;

/// <summary>
/// Finds texts that promise something else than their line does, mostly because the line was copied or because
/// something got another name: missions name their quest and their number, and skill keys name their skill. A mission
/// is open as long as its quest, because its button leads there. What opens a story does it once, so that it is sold
/// only once. What the help says of all units has to be true for each of them.
/// </summary>
sealed partial class PromiseCheck : ContentCheck
{
    const string QuestCounter = "quest_";

    /// <summary>A key for the second skill of unit 16 is "item.exskill_key.16-2".</summary>
    [GeneratedRegex(@"item\.exskill_key\.(\d+)-(\d)")]
    private static partial Regex SkillKey();

    [GeneratedRegex(@"\d[\d,]*")]
    private static partial Regex Number();

    protected override void Run(string folder, ArtLibrary art, SheetBook book, ContentErrors errors)
    {
        foreach (var mission in book["missions"].Rows)
        {
            if (QuestOf(mission) is { } quest && book["quests"].Find("id", quest) is { } row)
            {
                Expect($"「{row["name"]}」", mission);
                if ((mission["startDate"], mission["endDate"]) != (row["openTime"], row["closeTime"]))
                    errors.Add(mission.Place,
                        $"startDate is \"{mission["startDate"]}\", endDate is \"{mission["endDate"]}\"; expected "
                        + $"\"{row["openTime"]}\" and \"{row["closeTime"]}\", as its quest is only open then");
            }
            if (mission["count"] != "1" && NumbersIn(mission["text"]).Any()) ExpectNumber(mission, "count");
        }
        foreach (var key in book["items/item_template"].Rows) CheckKey(key, key["item_id"]);
        foreach (var goods in book["shop/shop_data"].Rows) CheckKey(goods, goods["shopItems"]);
        foreach (var item in book["items"].Rows)
            foreach (string column in (string[])["exp_point", "potion_eff_val"])
                if (item[column] is not ("" or "0")) ExpectNumber(item, column);
        string help = string.Concat(book["help"].Rows.Select(static page => page["body"]));
        foreach (var support in book["supports/bom_data"].Rows.Where(static support => support["stock"] != "0"))
            ExpectInHelp(support, "stock", $"呼べるのは、{support["stock"]}回まで");
        foreach (var unit in book["units"].Rows)
        {
            if (int.TryParse(unit["reSortieInterval"], out int frames))
                ExpectInHelp(unit, "reSortieInterval", $"{frames / Clock.FramesPerSecond}秒休むと");
        }
        foreach (var story in book["stories/unit"].Rows)
        {
            if (book["shop/shop_data"].Find("id", story["shopId"]) is { } opener && opener["LimitResetTrigger"] != "")
                errors.Add(opener.Place,
                    $"LimitResetTrigger is \"{opener["LimitResetTrigger"]}\"; expected none, as a story opens once");
        }

        void CheckKey(SheetRow row, string item)
        {
            var key = SkillKey().Match(item);
            if (book["units"].Find("id", key.Groups[1].Value) is { } unit
                && book["skills"].Find("id", unit[$"skillId{key.Groups[2].Value}"]) is { } skill)
                Expect($"「{skill["name"]}」", row);
        }

        void ExpectNumber(SheetRow row, string column)
        {
            if (!NumbersIn(row["text"]).Contains(row[column]))
                errors.Add(row.Place, $"text is \"{row["text"]}\", but {column} is {row[column]}");
        }

        void ExpectInHelp(SheetRow row, string column, string words)
        {
            if (!help.Contains(words, StringComparison.Ordinal))
                errors.Add(row.Place, $"{column} is \"{row[column]}\", but the help doesn't say 「{words}」");
        }

        void Expect(string name, SheetRow row)
        {
            if (!row["text"].Contains(name, StringComparison.Ordinal))
                errors.Add(row.Place, $"text is \"{row["text"]}\"; expected it to name {name}");
        }
    }

    static IEnumerable<string> NumbersIn(string text) =>
        Number().Matches(text).Select(static number => number.Value.Replace(",", ""));

    /// <summary>The quest that a mission is about, if it is about a single one.</summary>
    static string? QuestOf(SheetRow mission) =>
        mission["counterName"].StartsWith(QuestCounter, StringComparison.Ordinal)
            ? mission["counterName"][QuestCounter.Length..]
            : mission["condition"] is "2" or "50" ? mission["target"] : null;
}
