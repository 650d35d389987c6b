using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>
/// Adds the effect of a blow to the cards. That of units is written with the job, but the game reads it from the card.
/// Also numbers units and support units without gaps. Players read these numbers, and would look for missing ones.
/// </summary>
static class CardSheets
{
    public static void Add(SheetBook book, ContentErrors errors)
    {
        var effects = book["skills/effect"].Rows.ToDictionary(effect => effect["id"], effect => effect["effect"]);
        var ofJobs =
            book["classes"].Rows.ToDictionary(job => job["id"], job => effects.GetValueOrDefault(job["effect"], ""));
        int number = 0;
        foreach (string name in (string[])["units", "supports"])
        {
            var sheet = book[name];
            var cards = sheet.Derive($"{name}/cards", [.. sheet.Columns, "effect", "number"]);
            book.Add(cards);
            foreach (var card in sheet.Rows)
            {
                if (!ofJobs.TryGetValue(card["classId"], out string? effect))
                    errors.Add(card.Place, $"there is no class {card["classId"]}");
                cards.Add(card.Line, [.. card.With(), effect ?? "", $"{++number}"]);
            }
        }
        AddEnemies(book);
    }

    static void AddEnemies(SheetBook book)
    {
        var enemies = book["enemies"];
        var cards = enemies.Derive("enemies/cards", [.. enemies.Columns, "effect"]);
        book.Add(cards);
        foreach (var enemy in enemies.Rows)
            cards.Add(enemy.Line, [.. enemy.With(), enemy["hitType"] == "Heal" ? "ef_heal" : "ef_hit"]);
    }
}
