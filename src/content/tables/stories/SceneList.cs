using kvo.content.tables.sheets;
using kvo.database;
using kvo.engine.scenario;

namespace kvo.content.tables.stories;

/// <summary>
/// Lists all scenes in the order in which players meet them: those of quests, of units, and of all others. Those of
/// the same chapter are neighbours.
/// </summary>
sealed class SceneList(SheetBook book, IReadOnlyList<ScenarioBook> scenes)
{
    const string BookPath = "ScenarioChapter/{0}.book/{0}.book.asset";

    readonly List<oRendanScenarioData1> m_found = [];

    public static string PathOf(ScenarioBook scene) => string.Format(null, BookPath, scene.label);

    public oRendanScenarioList Make()
    {
        Add("stories/main", ChapterOfQuest);
        Add("stories/event", ChapterOfQuest);
        Add("stories/unit", story => NameOf("units", story["story_id"]));
        Add("islanders", story => NameOf("supports", story["unit_card_id"]));
        // Scenes without a table are started by code.
        foreach (var scene in scenes) Add(scene, scene.label);

        var list = new oRendanScenarioList();
        foreach (var chapter in m_found.GroupBy(static scene => scene.m_chapter))
            foreach (var scene in chapter) list.Add(scene);
        return list;
    }

    void Add(string table, Func<SheetRow, string> chapterOf)
    {
        foreach (var story in book[table].Rows.OrderBy(static story => story.Whole("id")))
            if (scenes.FirstOrDefault(scene => scene.label == story["scenario_name"]) is { } scene)
                Add(scene, chapterOf(story));
    }

    /// <param name="chapter">The chapter of the scene, unless its script names one.</param>
    void Add(ScenarioBook scene, string chapter)
    {
        if (m_found.Exists(known => known.m_key == scene.label)) return;

        m_found.Add(new oRendanScenarioData1
        {
            m_key = scene.label,
            m_chapter = scene.chapter.Length > 0 ? scene.chapter : chapter,
            m_label = scene.title,
            m_bundle = PathOf(scene),
        });
    }

    string ChapterOfQuest(SheetRow story) =>
        book["quests"].Find("id", story["story_id"]) is { } quest
            ? book["quests/quest_chapter"].Find("id", quest["chapter"])?["title"] ?? "" : "";

    string NameOf(string table, string id) => book[table].Find("id", id)?["charaName"] ?? "";
}
