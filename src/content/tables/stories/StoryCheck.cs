/*
 * Walks through the scripts line by line and reports names, pictures, sounds and texts that the
 * game's art, sound list or text box can't serve. Run keeps the file, the line number and the
 * people on stage in fields; the checks read them, and directions change the stage for the
 * speeches that follow. Lines therefore have to be checked in their order. A mistake never stops
 * the run.
 */
using kvo.content.art;
using kvo.content.sound;

namespace kvo.content.tables.stories;

/// <summary>
/// Reads the scripts as the stage will play them: who speaks, with what face, before which picture, to which sound.
/// </summary>
sealed class StoryCheck(ArtLibrary art, IReadOnlyList<SoundNumber> sounds, TableErrors errors)
{
    const int LongestLine = 34, MostLines = 3, MostOnStage = 4;

    static readonly string[] Moods = ["joy", "surprise", "sad"];
    static readonly string[] Fades = ["black", "white", "dim", "clear"];

    /// <summary>
    /// Names that may speak or stand on stage: those of the recipes and the keys of the enemies'
    /// poses.
    /// </summary>
    readonly HashSet<string> m_people = [.. art.Recipes.Select(recipe => recipe.Name), .. art.Poses.Enemies.Keys];
    readonly HashSet<string> m_sounds = [.. sounds.Select(sound => sound.StoryName)];
    string[] m_stage = [];
    string m_file = "";
    int m_line;

    public void Run(string folder)
    {
        foreach (string path in Directory.EnumerateFiles(folder, "*.txt").Order(StringComparer.Ordinal))
        {
            (m_file, m_line, m_stage) = ($"stories/{Path.GetFileName(path)}", 0, []);
            foreach (string line in File.ReadLines(path))
            {
                m_line++;
                // Nobody is carried over into the next section, so each has to set its own stage.
                if (line.StartsWith("== ", StringComparison.Ordinal)) m_stage = [];
                else if (line.StartsWith('@')) CheckDirection(line[1..].Split(' '));
                else if (line.Length > 0 && line[0] != '#') CheckSpeech(line);
            }
        }
    }

    void CheckDirection(string[] words)
    {
        switch (words)
        {
            case ["stage", .. var people]:
                // Unknown people are put on stage too, so that their later moods and marks don't
                // bring a second error for the same name.
                m_stage = people;
                foreach (string person in people.Where(person => !m_people.Contains(person)))
                    Report($"nobody is called \"{person}\"");
                if (people.Length > MostOnStage)
                    Report($"{people.Length} stand on stage; there is room for {MostOnStage}");
                break;
            case ["bg", var place]:
                m_stage = [];
                if (!new[] { "background", "login", "banner" }.Any(family => art.Find($"{family}.{place}") != null))
                    Report($"no background is called \"{place}\"");
                break;
            // Has to stand before the two cases below, which would otherwise look for sounds
            // called "bgm_off" and "ambience_off".
            case ["music" or "air", "off"]: break;
            case ["music", var music]: CheckSound($"bgm_{music}"); break;
            case ["air", var air]: CheckSound($"ambience_{air}"); break;
            case ["sound", var sound]: CheckSound($"se_{sound}"); break;
            // An unknown colour fails the guard and ends in the default case, which reports the
            // whole direction.
            case ["fade", var color] when Fades.Contains(color): break;
            case ["mark", var person, _]:
                if (!m_stage.Contains(person)) Report($"\"{person}\" isn't on stage");
                break;
            // The moment of a story is read together with the quests and units.
            case ["play", ..] or ["shake"]: break;
            case ["wait", var seconds] when float.TryParse(seconds, out _): break;
            default: Report($"\"@{string.Join(' ', words)}\" is no direction"); break;
        }
    }

    void CheckSpeech(string line)
    {
        // The first colon counts, so the text may contain more of them. A space and at least one
        // letter must follow: ": Hi" has its colon at 0 and 4 letters, where 3 are needed, but ":
        // " has only 2.
        int colon = line.IndexOf(':');
        if (colon < 0 || line.Length < colon + 3 || line[colon + 1] != ' ')
        {
            Report("expected WHO MOOD: TEXT, or : TEXT for the narrator");
            return;
        }

        // "anna joy: Hi" gives the speaker "anna" and the mood "joy". For the narrator the part
        // before the colon is empty, so the pattern fails and only the text is checked. Only a
        // known mood needs the speaker on stage; "hidden" or no mood doesn't.
        if (line[..colon].Split(' ') is [{ Length: > 0 } speaker, .. var mood])
        {
            if (speaker != "all" && !m_people.Contains(speaker)) Report($"nobody is called \"{speaker}\"");
            if (mood is not ([] or ["hidden"]) && !(mood.Length == 1 && Moods.Contains(mood[0])))
                Report($"\"{string.Join(' ', mood)}\" is no mood; expected {string.Join(", ", Moods)} or hidden");
            else if (mood is [not "hidden"] && !m_stage.Contains(speaker))
                Report($"\"{speaker}\" isn't on stage, so nobody sees the mood");
        }
        // "|" breaks the text into the lines of the box: "Hello|you" has two, of 5 and 3 letters.
        // Each is measured on its own, so 34 letters pass and 35 are reported.
        string[] lines = line[(colon + 2)..].Split('|');
        if (lines.Length > MostLines) Report($"the text has {lines.Length} lines; the box holds {MostLines}");
        foreach (string text in lines.Where(text => text.Length > LongestLine))
            Report($"\"{text}\" has {text.Length} letters; a line holds {LongestLine}");
    }

    void CheckSound(string name)
    {
        if (!m_sounds.Contains(name)) Report($"numbers.tsv has no story name \"{name}\"");
    }

    /// <summary>
    /// Uses the place that Run has reached, so a check must report while its line is the present
    /// one.
    /// </summary>
    void Report(string message) => errors.Add(m_file, m_line, message);
}
