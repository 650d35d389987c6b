namespace kvo.content.art.figures;

/// <summary>
/// The pose of a figure: the angles of its joints by name, and the other values of "moves.txt" (x, y, wide, grow,
/// fade, w, w2).
/// </summary>
/// <param name="Face">The changes in the face; null for the figure's own.</param>
public sealed record FigurePose(IReadOnlyDictionary<string, float> Values, string? Face = null, bool IsLanded = false,
    bool HasArrow = false)
{
    static readonly string[] Rates = ["wide", "grow", "fade"];

    public float this[string name] => Find(name) ?? (Rates.Contains(name) ? 1f : 0f);

    public float? Find(string name) => Values.TryGetValue(name, out float value) ? value : null;

    public FigurePose With(params (string Name, float Value)[] changed)
    {
        var values = new Dictionary<string, float>(Values);
        foreach (var (name, value) in changed) values[name] = value;
        return this with { Values = values };
    }
}
