using kvo.content.tables.sheets;
using kvo.content.tables.stories;
using kvo.database;

namespace kvo.content.tables.derived;

/// <summary>
/// Which stories there are, and when they play. That stands in the scripts themselves: "== label title" begins a scene,
/// "@play before 1-2" names its moment.
/// </summary>
sealed class StorySheets(SheetBook book, TableErrors errors)
{
    static readonly string[] StoryColumns =
        ["id", "story_category", "story_id", "title", "chapter_name", "scenario_name", "view_priority"];
    static readonly string[] MomentColumns =
        ["bfr_btl_story_id", "bfr_btl_story_chapter_id", "afr_btl_story_id", "afr_btl_story_chapter_id"];

    readonly record struct Scene(string File, int Line, string Book, string Label, string Title);

    readonly Sheet m_main = new("stories/main", "stories", 1, StoryColumns);
    readonly Sheet m_event = new("stories/event", "stories", 1, StoryColumns);
    readonly Sheet m_unit = new("stories/unit", "stories", 1,
        [.. StoryColumns, "unlockLevel", "requireItemCategory", "requireItemName", "shopId"]);
    readonly Dictionary<(string Quest, bool IsAfter), Scene> m_atQuests = [];
    readonly Dictionary<string, List<(Scene Scene, string Level)>> m_ofUnits = [];
    readonly Dictionary<string, Scene> m_atLogins = [];

    public void Add(string folder)
    {
        foreach (string path in Directory.EnumerateFiles(folder, "*.txt").Order(StringComparer.Ordinal)) Read(path);
        AddUnitStories();
        AddQuests();
        AddLogins();
        book.Add(m_main);
        book.Add(m_event);
        book.Add(m_unit);
    }

    void Read(string path)
    {
        string file = $"stories/{Path.GetFileName(path)}";
        Scene scene = default;
        foreach (var (number, line) in ScriptLines.Read(path))
        {
            if (line.StartsWith("== ", StringComparison.Ordinal))
            {
                string[] words = line[3..].Split(' ', 2);
                scene = new Scene(file, number, Path.GetFileNameWithoutExtension(path), words[0],
                    words.ElementAtOrDefault(1) ?? "");
            }
            else if (line.StartsWith("@play ", StringComparison.Ordinal))
            {
                if (scene == default)
                    errors.Add(file, number, "there is no scene yet; expected a line == LABEL TITLE above");
                else Place(scene with { Line = number }, line[6..].Split(' ', StringSplitOptions.RemoveEmptyEntries));
            }
        }
    }

    void Place(Scene scene, string[] words)
    {
        if (words is ["before" or "after", var quest])
        {
            if (Quest(quest) == null) errors.Add(scene.File, scene.Line, $"there is no quest \"{quest}\"");
            else if (!m_atQuests.TryAdd((quest, words[0] == "after"), scene))
                errors.Add(scene.File, scene.Line, $"another story plays {words[0]} \"{quest}\" already");
        }
        else if (words is ["unit", var unit, var level])
        {
            if (m_ofUnits.TryGetValue(unit, out var stories)) stories.Add((scene, level));
            else m_ofUnits[unit] = [(scene, level)];
        }
        else if (words is ["costume", var costume])
        {
            AddCostumeStory(scene, costume);
        }
        else if (words is ["login", var sheet])
        {
            if (book["login"].Rows.All(login => login["id"] != sheet))
                errors.Add(scene.File, scene.Line, $"there is no login sheet \"{sheet}\"");
            else if (!m_atLogins.TryAdd(sheet, scene))
                errors.Add(scene.File, scene.Line, $"another story plays with login sheet \"{sheet}\" already");
        }
        else
        {
            errors.Add(scene.File, scene.Line,
                "expected @play before QUEST, after QUEST, unit NAME LEVEL, costume NAME or login SHEET");
        }
    }

    SheetRow? Quest(string label) => book["quests"].Rows.FirstOrDefault(quest => quest["label"] == label);

    /// <summary>
    /// Adds the stories of units. Each is read by itself: a chain would tell those that aren't unlocked yet, too.
    /// </summary>
    void AddUnitStories()
    {
        foreach (var (name, stories) in m_ofUnits)
        {
            if (book["units"].Rows.FirstOrDefault(unit => unit["recipe"] == name) is not { } card)
            {
                errors.Add(stories[0].Scene.File, stories[0].Scene.Line, $"there is no unit \"{name}\"");
                continue;
            }
            for (int i = 0; i < stories.Count; i++)
            {
                int id = int.Parse(card["id"]) * 100 + i + 1;
                m_unit.Add(stories[i].Scene.Line,
                    [.. Story(id, eStoryCategory.Unit, card["id"], stories[i].Scene, i),
                    stories[i].Level, "", "", ""]);
            }
        }
    }

    void AddCostumeStory(Scene scene, string costume)
    {
        if (book["units/unit_skin"].Rows.FirstOrDefault(skin => skin["costume"] == costume) is not { } skin)
        {
            errors.Add(scene.File, scene.Line, $"there is no costume \"{costume}\"");
            return;
        }

        string card = skin["unit_card_id"], item = $"item.unit_skin.{card}_{skin["skin_id"]}";
        string shop =
            book["shop/shop_data"].Rows.FirstOrDefault(goods => goods["iconWalletName"] == item)?["id"] ?? "0";
        int id = int.Parse(card) * 100 + 50 + int.Parse(skin["skin_id"]);
        m_unit.Add(scene.Line, [.. Story(id, eStoryCategory.Costume, card, scene, 50), "0", "item", item, shop]);
    }

    /// <summary>
    /// Gives quests the columns that name their stories. Those of events also have a list of their own.
    /// </summary>
    void AddQuests()
    {
        var quests = book["quests"];
        var told = quests.Derive("quests/told", [.. quests.Columns, .. MomentColumns]);
        book.Add(told);
        foreach (var quest in quests.Rows)
        {
            var cells = new List<string>(quest.With());
            foreach (bool isAfter in (bool[])[false, true])
            {
                if (!m_atQuests.TryGetValue((quest["label"], isAfter), out var scene))
                {
                    cells.AddRange(["", ""]);
                    continue;
                }

                cells.AddRange([scene.Book, scene.Label]);
                bool isEvent = quest["category"] == nameof(eQuestCategory.Event);
                var category = isEvent ? eStoryCategory.Event : eStoryCategory.Main;
                int id = int.Parse(quest["id"]) * 10 + (isAfter ? 2 : 1);
                (isEvent ? m_event : m_main).Add(scene.Line, Story(id, category, quest["id"], scene, id));
            }
            told.Add(quest.Line, cells);
        }
    }

    /// <summary>
    /// Gives login sheets the column that names their story. It has the sheet's own number, far below those of quests.
    /// </summary>
    void AddLogins()
    {
        var logins = book["login"];
        var told = logins.Derive("login/told", [.. logins.Columns, "story_id"]);
        book.Add(told);
        foreach (var login in logins.Rows)
        {
            bool isTold = m_atLogins.TryGetValue(login["id"], out var scene);
            told.Add(login.Line, [.. login.With(), isTold ? login["id"] : "0"]);
            if (!isTold) continue;

            int id = int.Parse(login["id"]);
            m_event.Add(scene.Line, Story(id, eStoryCategory.Event, login["id"], scene, id));
        }
    }

    static string[] Story(int id, eStoryCategory category, string owner, Scene scene, int place) =>
        [$"{id}", $"{(int)category}", owner, scene.Title, scene.Book, scene.Label, $"{place}"];
}
