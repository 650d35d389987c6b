using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>A line of "poses.txt": its kind, its name, and its values.</summary>
public sealed record PoseLine(string Kind, string Name, IReadOnlyDictionary<string, string> Values)
{
    public string? this[string field] => Values.GetValueOrDefault(field);

    public float Number(string field, float otherwise = 0f) =>
        this[field] is { } text ? PoseFile.Number(text) : otherwise;

    /// <summary>
    /// Reads two numbers with a comma between them: a place, or the angles of the upper and the lower limb.
    /// </summary>
    public SKPoint Point(string field) =>
        PoseFile.Point(this[field] ?? throw new FormatException($"{Kind} {Name} says nothing of {field}"));
}
