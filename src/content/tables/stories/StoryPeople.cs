using kvo.content.art;
using kvo.content.tables.sheets;
using kvo.engine.scenario;

namespace kvo.content.tables.stories;

/// <summary>All characters that a script can name: units, their costumes, support units and enemies.</summary>
sealed class StoryPeople
{
    /// <summary>The speaker for lines that all characters say.</summary>
    const string All = "all", AllTitle = "みんな";

    /// <summary>The call for each mood, by the numbers of the voices.</summary>
    static readonly Dictionary<string, string> Calls =
        new() { ["joy"] = "025", ["surprise"] = "030", ["sad"] = "027" };

    /// <summary>The resource numbers of characters with a voice.</summary>
    readonly Dictionary<string, string> m_voices = [];

    public StoryPeople(ArtLibrary art, SheetBook book)
    {
        foreach (string table in (string[])["units", "supports", "enemies"])
            foreach (var row in book[table].Rows) Add(art, row["recipe"], row["charaName"], row["resource"]);
        foreach (var person in book["units"].Rows.Concat(Islanders(art, book)))
            m_voices[person["recipe"]] = person["resource"];
        foreach (var skin in book["units/unit_skin"].Rows)
        {
            if (book["units"].Find("id", skin["unit_card_id"]) is not { } unit) continue;

            Add(art, skin["costume"], unit["charaName"], skin["resource_id"]);
            m_voices[skin["costume"]] = unit["resource"];
        }
        Cast.people.Add(new ScenarioPerson { name = All, title = AllTitle });
    }

    public ScenarioCast Cast { get; } = new();

    /// <summary>
    /// The people who never fight. They stand in the table of the support units, but look and speak like the units.
    /// </summary>
    public static IEnumerable<SheetRow> Islanders(ArtLibrary art, SheetBook book) =>
        book["supports"].Rows.Where(row => art.FindDesign(row["recipe"]) is Recipe);

    public ScenarioPerson? Find(string name) => Cast.Find(name);

    /// <summary>The path of a character's call in a mood; empty when there is none.</summary>
    public string VoiceOf(string name, string mood) =>
        m_voices.TryGetValue(name, out string? resource) && Calls.TryGetValue(mood, out string? call)
            ? $"story/sound/voice/ch_{resource}_General_Basic/{resource}_{call}.wav" : "";

    void Add(ArtLibrary art, string name, string title, string resource)
    {
        if (Find(name) != null) return;

        Cast.people.Add(new ScenarioPerson
        {
            name = name,
            title = title,
            figure = $"story/pose_{resource}_0/pose_{resource}_0.prefab",
            isBehind = art.Poses.Enemies.ContainsKey(name),
        });
    }
}
