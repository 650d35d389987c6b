namespace kvo.content.art.figures;

/// <summary>A position in the drawing order, with all its attachments and their parts.</summary>
/// <param name="Shown">The attachment at rest; empty for none.</param>
public sealed record FigureSlot(string Name, string Joint, string Shown,
    IReadOnlyDictionary<string, IReadOnlyList<string>> Attachments)
{
    public FigureSlot(string name, string joint, params string?[] parts)
        : this(name, joint, name,
            new Dictionary<string, IReadOnlyList<string>> { [name] = [.. parts.OfType<string>()] })
    {
    }
}
