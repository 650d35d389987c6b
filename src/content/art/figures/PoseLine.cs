using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>
/// A line of "poses.txt" or "moves.txt" with values by their names, such as "mood joy eyes=joy mouth=laugh".
/// </summary>
public sealed record PoseLine(
    ContentPlace Place, string Kind, string Name, IReadOnlyDictionary<string, string> Values)
{
    static readonly string[] Fields =
    [
        "armF", "armN", "legF", "legN", "upper", "fore", "thigh", "head", "headScale", "lean", "far", "near", "w", "w2",
        "at", "scale", "overArm", "hand", "turn", "foot", "mark", "markScale", "y", "eyes", "mouth", "brow",
    ];

    public string? this[string field] => Values.GetValueOrDefault(field);

    public static PoseLine Read(ContentPlace place, string kind, string name, IEnumerable<string> words)
    {
        var values = new Dictionary<string, string>();
        foreach (string word in words)
        {
            if (word.Split('=') is not [var field, var value])
                throw new FormatException($"\"{word}\" says nothing; expected field=value");
            if (!Fields.Contains(field))
                throw new FormatException($"\"{field}\" is unknown; expected {string.Join(", ", Fields)}");
            if (!values.TryAdd(field, value)) throw new FormatException($"\"{field}\" stands twice");
        }
        return new PoseLine(place, kind, name, values);
    }

    public float Number(string field, float otherwise = 0f) =>
        this[field] is { } text ? Read(field, text, Measures.Number) : otherwise;

    /// <summary>
    /// Reads two numbers with a comma between them: a place, or the angles of the upper and the lower limb.
    /// </summary>
    public SKPoint Point(string field) => Read(field, Text(field), Measures.Point);

    public string Text(string field) => this[field]
        ?? throw new ContentException(Place, $"the line says nothing of {field}");

    /// <summary>Reports a name or a form for which there is no drawing and no other line.</summary>
    public IEnumerable<string> Unknown(ArtLibrary art)
    {
        var forms = Forms.Unknown(Values, art);
        return Kind switch
        {
            "coat" => forms.Concat(Forms.Unknown([new("coat", Name)], art)),
            "hold" when !art.Moves.Holds.ContainsKey(Name) => forms.Concat(Forms.Unknown([new("weapon", Name)], art)),
            "mood" when StandingSkeleton.Moods.All(mood => mood.Mood != Name) => forms.Append(
                $"mood is \"{Name}\"; expected {string.Join(", ", StandingSkeleton.Moods.Select(mood => mood.Mood))}"),
            _ => forms,
        };
    }

    /// <summary>Figures are composed long after the line was read, so a fault has to name its place itself.</summary>
    T Read<T>(string field, string text, Func<string, T> read)
    {
        try
        {
            return read(text);
        }
        catch (FormatException fault)
        {
            throw new ContentException(Place, $"{field}: {fault.Message}");
        }
    }
}
