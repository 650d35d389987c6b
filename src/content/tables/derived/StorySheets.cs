using kvo.content.tables.sheets;
using kvo.content.tables.stories;
using kvo.database;

namespace kvo.content.tables.derived;

/// <summary>
/// Creates the lists of stories and the moments at which they are told, from the scripts themselves: "== label title"
/// begins a scene, "@play before 1-2" names its moment.
/// </summary>
sealed class StorySheets(SheetBook book, ContentErrors errors)
{
    /// <summary>
    /// Story fills these columns by position, so both have to keep the same order.
    /// </summary>
    static readonly string[] StoryColumns =
        ["id", "story_category", "story_id", "title", "chapter_name", "scenario_name", "view_priority", "next_id"];

    /// <summary>
    /// The moments at which a quest tells a story, with the fields that name it. Those around the battle can be read
    /// again; those on the field are short conversations.
    /// </summary>
    static readonly (string Word, string Field, bool IsOnField)[] Moments =
    [
        ("before", "bfr_btl_story", false), ("after", "afr_btl_story", false),
        ("opening", "before_story", true), ("ending", "after_story", true),
    ];

    /// <summary>
    /// The default value stands for "no scene yet" in Read. Book is the name of the script without
    /// its extension.
    /// </summary>
    readonly record struct Scene(ContentPlace Place, string Book, string Label, string Title);

    readonly Sheet m_main = new("stories/main", "stories", 1, StoryColumns);
    readonly Sheet m_event = new("stories/event", "stories", 1, StoryColumns);
    /// <summary>
    /// The four further columns say what unlocks a story: either a level, or an item and the offer
    /// that sells it.
    /// </summary>
    readonly Sheet m_unit = new("stories/unit", "stories", 1,
        [.. StoryColumns, "unlockLevel", "requireItemCategory", "requireItemName", "shopId"]);
    readonly Dictionary<(string Quest, string Moment), Scene> m_atQuests = [];
    /// <summary>
    /// The key is the label of the scene before, the value the scene that follows it. Labels are
    /// looked up without their script, so a chain can cross from one script to another.
    /// </summary>
    readonly Dictionary<string, Scene> m_next = [];
    /// <summary>
    /// The position in a list becomes part of the story's id.
    /// </summary>
    readonly Dictionary<string, List<(Scene Scene, string Opener)>> m_ofUnits = [];
    readonly Dictionary<string, Scene> m_atLogins = [];

    public void Add(string folder)
    {
        // Stories of a unit are numbered as they are read, so the fixed order of the paths keeps
        // their ids the same on each system.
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
        Scene scene = default;
        ScriptLines.Read(path, errors, (place, line) =>
        {
            // "== a1 The first day" gives the label "a1" and the title "The first day"; without a
            // title, it is empty.
            if (line.Split(' ', 3) is ["==", var label, .. var title])
                scene = new Scene(place, Path.GetFileNameWithoutExtension(path), label, string.Concat(title));
            else if (line.Split(' ', 2) is ["@play", var moment])
            {
                if (scene == default)
                    throw new FormatException("there is no scene yet; expected a line == LABEL TITLE above");
                Place(scene with { Place = place }, moment.Split(' ', StringSplitOptions.RemoveEmptyEntries));
            }
        });
    }

    void Place(Scene scene, string[] words)
    {
        // Other forms have two words as well, so the first one must be checked: "behind a1" would
        // otherwise be taken for a moment of the quest "a1".
        if (words is [var moment, var quest] && Moments.Any(one => one.Word == moment))
        {
            if (book["quests"].Find("label", quest) == null)
                errors.Add(scene.Place, $"there is no quest \"{quest}\"");
            else if (!m_atQuests.TryAdd((quest, moment), scene))
                errors.Add(scene.Place, $"another story plays {moment} \"{quest}\" already");
        }
        else if (words is ["behind", var first])
        {
            // Whether the first scene exists can't be told yet, as its script may come later;
            // AddQuests reports those that remain.
            if (!m_next.TryAdd(first, scene))
                errors.Add(scene.Place, $"another story plays behind \"{first}\" already");
        }
        else if (words is ["unit", var unit, var opener])
        {
            if (m_ofUnits.TryGetValue(unit, out var stories)) stories.Add((scene, opener));
            else m_ofUnits[unit] = [(scene, opener)];
        }
        else if (words is ["costume", var costume])
        {
            AddCostumeStory(scene, costume);
        }
        else if (words is ["login", var sheet])
        {
            if (book["login"].Find("id", sheet) == null)
                errors.Add(scene.Place, $"there is no login sheet \"{sheet}\"");
            else if (!m_atLogins.TryAdd(sheet, scene))
                errors.Add(scene.Place, $"another story plays with login sheet \"{sheet}\" already");
        }
        else
        {
            errors.Add(scene.Place,
                "expected @play before, after, opening or ending QUEST, behind SCENE, unit NAME LEVEL or ITEM, "
                + "costume NAME or login SHEET");
        }
    }

    /// <summary>
    /// Adds the stories of units. Each is read separately, because a chain would also tell those that aren't unlocked
    /// yet.
    /// </summary>
    void AddUnitStories()
    {
        foreach (var (name, stories) in m_ofUnits)
        {
            if (book["units"].Find("recipe", name) is not { } card)
            {
                errors.Add(stories[0].Scene.Place, $"there is no unit \"{name}\"");
                continue;
            }
            for (int i = 0; i < stories.Count; i++)
            {
                var (scene, opener) = stories[i];
                // Card 12 gets the stories 1201, 1202 and so on, while its costumes begin above
                // 1250. They share one table, so a unit has to stay below 50 stories.
                int id = card.Whole("id") * 100 + i + 1;
                // An opener that is a number is the level, as in "30"; anything else is the name
                // of an item, and the level is 0.
                bool isLevel = int.TryParse(opener, out _);
                m_unit.Add(scene.Place, [.. Story(id, eStoryCategory.Unit, card["id"], scene, i),
                    .. isLevel ? [opener, "", "", ""] : (string[])["0", "item", opener, ShopOf(opener)]]);
            }
        }
    }

    /// <summary>The offer that sells an item; 0 if there is none.</summary>
    string ShopOf(string item) => book["shop/shop_data"].Find("iconWalletName", item)?["id"] ?? "0";

    void AddCostumeStory(Scene scene, string costume)
    {
        if (book["units/unit_skin"].Find("costume", costume) is not { } skin)
        {
            errors.Add(scene.Place, $"there is no costume \"{costume}\"");
            return;
        }

        string card = skin["unit_card_id"], item = $"item.unit_skin.{card}_{skin["skin_id"]}";
        // Skin 3 of card 12 gets the story 1253 and is opened by the item "item.unit_skin.12_3".
        int id = skin.Whole("unit_card_id") * 100 + 50 + skin.Whole("skin_id");
        m_unit.Add(
            scene.Place, [.. Story(id, eStoryCategory.Costume, card, scene, 50), "0", "item", item, ShopOf(item)]);
    }

    /// <summary>Adds the columns with the stories to quests. Those of festivals also have their own list.</summary>
    void AddQuests()
    {
        var quests = book["quests"];
        // Two columns are added for each moment: "_id" takes the script and "_chapter_id" the
        // label. The cells below are appended in the same order of Moments, and stay empty where
        // nothing is told.
        var told = quests.Derive("quests/told",
            [.. quests.Columns,
            .. Moments.SelectMany(static moment => (string[])[$"{moment.Field}_id", $"{moment.Field}_chapter_id"])]);
        book.Add(told);
        foreach (var quest in quests.Rows)
        {
            var cells = new List<string>(quest.With());
            for (int i = 0; i < Moments.Length; i++)
            {
                bool isTold = m_atQuests.TryGetValue((quest["label"], Moments[i].Word), out var scene);
                cells.AddRange(isTold ? [scene.Book, scene.Label] : ["", ""]);
                // Quest 7 has 71 for the story before the battle and 72 for the one after it.
                // Conversations on the field get no row in the lists, and their followers aren't
                // looked up.
                if (isTold && !Moments[i].IsOnField) AddChain(quest, quest.Whole("id") * 10 + i + 1, scene);
            }
            told.Add(quest.Line, cells);
        }
        // What is left follows a scene that no chain has reached, be it unknown or told on the
        // field, by a unit or at a login.
        foreach (var (first, scene) in m_next)
            errors.Add(scene.Place, $"no quest tells \"{first}\"");
    }

    /// <summary>Adds a story of a quest, and those that follow it.</summary>
    void AddChain(SheetRow quest, int id, Scene scene)
    {
        bool isEvent = quest["category"] == nameof(eQuestCategory.Event);
        // Taking the follower out also ends a chain that leads back to itself.
        bool hasNext = m_next.Remove(scene.Label, out var next);
        // Steps of four keep the two chains of a quest apart: 71 is followed by 75 and 79, 72 by
        // 76 and 80.
        int nextId = id + Moments.Length;
        (isEvent ? m_event : m_main).Add(scene.Place, Story(
            id, isEvent ? eStoryCategory.Event : eStoryCategory.Main, quest["id"], scene, id, hasNext ? nextId : 0));
        if (hasNext) AddChain(quest, nextId, next);
    }

    /// <summary>
    /// Adds the column with the story to login bonus sheets. The story has the sheet's own number, which is far below
    /// those of quests.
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

            int id = login.Whole("id");
            m_event.Add(scene.Place, Story(id, eStoryCategory.Event, login["id"], scene, id));
        }
    }

    static string[] Story(int id, eStoryCategory category, string owner, Scene scene, int place, int next = 0) =>
        [$"{id}", $"{(int)category}", owner, scene.Title, scene.Book, scene.Label, $"{place}", $"{next}"];
}
