namespace kvo.content.art.figures;

/// <summary>
/// How a figure stands at a moment: angles of its joints by name, and what "moves.txt" names besides
/// (x, y, wide, grow, fade, w, w2).
/// </summary>
/// <param name="Face">What changes in the face, or none for the own one.</param>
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
