/*
 * Turns every .txt script of a folder into books of steps that the scenario player can run. Read
 * walks the files line by line: a == line opens a book through Begin, a line with @ goes to
 * Direction, and the rest goes to Speech; Add then appends the step, if there is one. The methods
 * share the current place, stage, chapter and pending save point as fields, so lines must be
 * handled in their written order. Mistakes are reported and reading goes on, often with a step
 * that is still added.
 */
using kvo.content.art;
using kvo.content.sound;
using kvo.content.tables.sheets;
using kvo.engine.numbers;
using kvo.engine.scenario;
using kvo.engine.scenario.steps;

namespace kvo.content.tables.stories;

/// <summary>
/// Converts the scripts to the books of the scenario player, and reports every line that couldn't be played: with an
/// unknown speaker, face, picture or sound.
/// </summary>
sealed class StoryReader(ArtLibrary art, SheetBook tables, StoryPeople people, ContentErrors errors)
{
    /// <summary>
    /// These limits only lead to reports; nothing is cut. A line of 34 letters passes and one of 35
    /// is reported.
    /// </summary>
    const int LongestLine = 34, MostLines = 3, MostOnStage = 4;

    /// <summary>The name plate of a character whom the reader doesn't know yet.</summary>
    const string Unknown = "？？？";

    /// <summary>
    /// Serves both as a mood that a speaker can have and as the mood that a sleeper's mark sets.
    /// </summary>
    const string Sleep = "sleep";

    /// <summary>A character with this sign is asleep.</summary>
    const string SleepersMark = "zzz";

    static readonly string[] Moods = ["joy", "surprise", "sad", Sleep];

    /// <summary>
    /// Keys join kind and name, such as bgm_NAME. Rows without a story name are skipped, since
    /// their empty keys would collide; two rows with the same name make ToDictionary throw while
    /// the reader is constructed.
    /// </summary>
    readonly Dictionary<string, SheetRow> m_sounds =
        tables["numbers"].Rows.Where(sound => sound["story name"] != "").ToDictionary(sound => sound["story name"]);

    /// <summary>
    /// Read never empties this list and returns the list itself, so a reader is meant for a single
    /// call.
    /// </summary>
    readonly List<ScenarioBook> m_books = [];
    string[] m_stage = [];

    /// <summary>Whether the next text is a save point.</summary>
    bool m_isSavePoint;

    /// <summary>The chapter of the scenes in this file, if it isn't in the tables.</summary>
    string m_chapter = "";
    /// <summary>
    /// Read sets this before it handles a line, so that Report can name the line without each
    /// method passing the place along.
    /// </summary>
    ContentPlace m_place;

    public IReadOnlyList<ScenarioBook> Read(string folder)
    {
        // The ordinal order keeps the order of the books the same under every culture and file
        // system. Subfolders aren't searched.
        foreach (string path in Directory.EnumerateFiles(folder, "*.txt").Order(StringComparer.Ordinal))
        {
            (m_stage, m_chapter) = ([], "");
            // Starts as null for each file, so a scene can't run on into the next file.
            ScenarioBook? book = null;
            ScriptLines.Read(path, errors, (place, line) =>
            {
                m_place = place;
                // "== s01 The long road" gives the label s01 and the title "The long road";
                // without a title, Concat yields an empty one. The chapter is tested before the
                // missing book, because it may stand above the first scene; it counts for scenes
                // that begin after it.
                if (line.Split(' ', 3) is ["==", var label, .. var title]) book = Begin(label, string.Concat(title));
                else if (line.Split(' ', 2) is ["@chapter", var chapter]) m_chapter = chapter;
                else if (book == null) Report("there is no scene yet; expected a line == LABEL TITLE above");
                else if ((line[0] == '@' ? Direction(line[1..].Split(' ')) : Speech(line)) is { } step)
                    Add(book, step);
            });
        }
        return m_books;
    }

    ScenarioBook Begin(string label, string title)
    {
        (m_stage, m_isSavePoint) = ([], false);
        // A repeated label is only reported; the second book is added all the same.
        if (m_books.Exists(book => book.label == label)) Report($"another scene is called \"{label}\", too");
        var book = new ScenarioBook { label = label, title = title, chapter = m_chapter };
        m_books.Add(book);
        return book;
    }

    void Add(ScenarioBook book, ScenarioStep step)
    {
        // The step must be in the list before the save point is handled: First() below relies on
        // finding a text, which may be this very one.
        book.steps.Add(step);
        // A pending save point waits here while pictures, sounds and other steps pass, until a
        // text comes.
        if (!m_isSavePoint || step is not SpeechStep text) return;

        // A reader who keeps the place before the first save point continues at the beginning.
        if (book.saveType == eScenarioSave.Default) book.steps.OfType<SpeechStep>().First().isSavePoint = true;
        // Once this is no longer Default, later save points of the book leave its first text
        // alone.
        book.saveType = eScenarioSave.SavePoint;
        text.isSavePoint = true;
        m_isSavePoint = false;
    }

    /// <summary>
    /// Returns null both for directions without a step of their own and for faulty ones. The
    /// patterns count words, so a known direction with a word too many ends up in the default case.
    /// </summary>
    ScenarioStep? Direction(string[] words)
    {
        switch (words)
        {
            // The moment of a story is read together with the quests and units.
            case ["play", ..]: return null;
            case ["save"]:
                m_isSavePoint = true;
                return null;
            case ["stage", .. var names]: return Stage(names);
            case ["bg", var place]: return Place(place);
            case ["music", var music]: return new MusicStep { sound = Sound("bgm", music) };
            case ["air", var air]: return new MusicStep { sound = Sound("ambience", air), isAir = true };
            case ["sound", var sound]: return new SoundStep { sound = Sound("se", sound) };
            case ["fade", "black"]: return new FadeStep { over = Color.Black };
            case ["fade", "white"]: return new FadeStep { over = Color.White };
            case ["fade", "dim"]: return new FadeStep { behind = Color.Parse("#1F25479E") };
            case ["fade", "clear"]: return new FadeStep();
            case ["shake"]: return new ShakeStep();
            // If the number can't be parsed, the line falls through to the default case and is
            // reported there.
            case ["wait", var seconds] when float.TryParse(seconds, out float time):
                return new WaitStep { seconds = time };
            case ["mark", var person, var text]:
                if (!m_stage.Contains(person)) Report($"\"{person}\" isn't on stage");
                return new MarkStep { person = person, text = text, mood = text == SleepersMark ? Sleep : "" };
            default:
                Report($"\"@{string.Join(' ', words)}\" is no direction");
                return null;
        }
    }

    StageStep Stage(string[] names)
    {
        m_stage = names;
        foreach (string person in names.Where(person => people.Find(person) == null))
            Report($"nobody is called \"{person}\"");
        if (names.Length > MostOnStage)
            Report($"{names.Length} stand on stage; there is room for {MostOnStage}");
        return new StageStep { people = [.. names] };
    }

    PlaceStep Place(string place)
    {
        m_stage = [];
        if (!new[] { "background", "login", "banner" }.Any(family => art.Find($"{family}.{place}") != null)
            && art.Album.All(picture => picture.Name != $"album.{place}"))
            Report($"no background is called \"{place}\"");
        return new PlaceStep { picture = $"story/bg/bg_{place}.png" };
    }

    string Sound(string kind, string name)
    {
        // Only music and air can be switched off, by an empty path. For "se" the word is looked up
        // like any other name.
        if (name == "off" && kind != "se") return "";

        if (!m_sounds.TryGetValue($"{kind}_{name}", out var sound))
        {
            Report($"numbers.tsv has no story name \"{kind}_{name}\"");
            return "";
        }
        // The row's own kind chooses the folder, not the kind in the script.
        return sound["kind"] == SoundNumber.Music
            ? $"story/bgm/bgm_{sound["number"]}.wav" : $"story/se/se_{sound["number"]}.wav";
    }

    SpeechStep? Speech(string line)
    {
        int colon = line.IndexOf(':');
        // There must be a space and at least one more letter after the first colon. The length is
        // tested first, so that the index can't run past the end; later colons belong to the text.
        if (colon < 0 || line.Length < colon + 3 || line[colon + 1] != ' ')
        {
            Report("expected WHO MOOD: TEXT, or : TEXT for the narrator");
            return null;
        }

        string[] lines = line[(colon + 2)..].Split('|');
        if (lines.Length > MostLines) Report($"the text has {lines.Length} lines; the box holds {MostLines}");
        foreach (string text in lines.Where(text => text.Length > LongestLine))
            Report($"\"{text}\" has {text.Length} letters; a line holds {LongestLine}");

        var step = new SpeechStep { text = string.Join('\n', lines) };
        // "Ann joy: Hi" gives the speaker Ann and the mood joy. For ": Hi" the split yields one
        // empty string, which the pattern refuses, so the narrator's step gets no speaker.
        if (line[..colon].Split(' ') is [{ Length: > 0 } speaker, .. var mood]) AddSpeaker(step, speaker, mood);
        return step;
    }

    void AddSpeaker(SpeechStep step, string speaker, string[] mood)
    {
        step.speaker = speaker;
        if (people.Find(speaker) == null) Report($"nobody is called \"{speaker}\"");
        // The speaker stays set and only the title hides the name. Exactly one word may follow the
        // speaker, so hidden can't be combined with a mood.
        if (mood is ["hidden"]) step.title = Unknown;
        else if (mood is [var face] && Moods.Contains(face))
        {
            // Being off stage is only reported; the step still gets its mood and voice.
            if (!m_stage.Contains(speaker)) Report($"\"{speaker}\" isn't on stage, so nobody sees the mood");
            step.mood = face;
            step.voice = people.VoiceOf(speaker, face);
        }
        else if (mood.Length > 0)
            Report($"\"{string.Join(' ', mood)}\" is no mood; expected {string.Join(", ", Moods)} or hidden");
    }

    void Report(string message) => errors.Add(m_place, message);
}
