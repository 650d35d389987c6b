/*
 * Turns the lines of the film list into films with their shots, players and words. The lines build
 * on each other: a shot belongs to the last film begun, and a player or a "say" line to the last
 * shot of that film. Read passes each line to the private Read, which chooses by the first word,
 * and the remaining methods take single lines apart and throw a FormatException that names the
 * expected form.
 */
namespace kvo.content.films;

/// <summary>Reads "films.txt". Its format is described at its beginning.</summary>
sealed class FilmReader(string file, ContentErrors errors)
{
    /// <summary>
    /// FilmPages draws "walk", "attack" and "win" as moving figures and the others as single
    /// pictures, so a new role needs a decision there too.
    /// </summary>
    static readonly string[] Roles = ["walk", "attack", "win", "show", "hop", "fall", "title"];

    /// <summary>
    /// Also holds the reading position, as its last entry is the open film. It isn't cleared
    /// between calls.
    /// </summary>
    readonly List<Film> m_films = [];

    public IReadOnlyList<Film> Read(string text)
    {
        WordLines.Read(file, text, errors, (place, line, _) => Read(line.Trim(), place));
        return m_films;
    }

    void Read(string line, ContentPlace place)
    {
        // Only the first space divides, so the text of "say" and the heading of a film keep their
        // spaces.
        string[] parts = line.Split(' ', 2);
        if (parts is ["==", var head])
        {
            m_films.Add(head.Split('|', StringSplitOptions.TrimEntries) is [var name, var music, var title]
                ? new Film(place, name, music, title)
                : throw new FormatException($"\"{line}\" begins no film; expected == name | music | title"));
            return;
        }
        var film = m_films.LastOrDefault() ?? throw new FormatException("expected a film, == name | music | title");
        if (parts[0] == "shot")
        {
            film.Shots.Add(ReadShot(line, place));
            return;
        }
        var shot = film.Shots.LastOrDefault() ?? throw new FormatException("expected a shot");
        if (parts is ["say", var words]) shot.Words.Add(words);
        else shot.Players.Add(ReadPlayer(line, place));
    }

    static Shot ReadShot(string line, ContentPlace place)
    {
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < 3 || !int.TryParse(words[1], out int bars) || bars is < 1 or > 100)
            throw new FormatException($"\"{line}\" is no shot; expected shot BARS PICTURE X,Y,SCALE > X,Y,SCALE");

        // Without a way the camera stays at 0,0 with scale 1. "shot 4 town 0,0 > 90,0,1.5" lasts
        // four bars and enlarges from 1 to 1.5.
        var (from, to) = ReadWay(words.AsSpan(3), new Spot(0f, 0f));
        return new Shot(place, bars, words[2], from, to);
    }

    static Player ReadPlayer(string line, ContentPlace place)
    {
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < 3 || !Roles.Contains(words[0]))
            throw new FormatException($"\"{line}\" begins with \"{words[0]}\"; "
                + $"expected say, {string.Join(", ", Roles)}");

        bool isMirrored = words.Contains("mirrored");
        // Removed first, so that "at" and its number are the last two words even in "hop coin at 2
        // mirrored", which gives beat 2.
        words = [.. words.Where(word => word != "mirrored")];
        float beat = 0f;
        if (words is [.. var before, "at", var when]) (beat, words) = (Measures.Number(when), before);
        var (from, to) = ReadWay(words.AsSpan(2), new Spot(640f, 640f));
        return new Player(place, words[0], words[1], from, to, beat, isMirrored);
    }

    /// <summary>
    /// A single spot means standing still. The "&gt;" must be a word of its own, with spaces around
    /// it.
    /// </summary>
    static (Spot From, Spot To) ReadWay(ReadOnlySpan<string> words, Spot usual) => words switch
    {
        [] => (usual, usual),
        [var only] => (ReadSpot(only), ReadSpot(only)),
        [var from, ">", var to] => (ReadSpot(from), ReadSpot(to)),
        _ => throw new FormatException($"\"{string.Join(' ', words!)}\" is no way; expected X,Y,SCALE > X,Y,SCALE"),
    };

    static Spot ReadSpot(string word) => word.Split(',') switch
    {
        [var x, var y] => new Spot(Measures.Number(x), Measures.Number(y)),
        [var x, var y, var scale] => new Spot(Measures.Number(x), Measures.Number(y), Measures.Number(scale)),
        _ => throw new FormatException($"\"{word}\" is no place; expected X,Y or X,Y,SCALE"),
    };
}
