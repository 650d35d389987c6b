namespace kvo.content.art.figures;

/// <summary>A place in the drawing order with all that it can show: parts by the name of the attachment.</summary>
/// <param name="Shown">The attachment that shows at rest; empty for nothing.</param>
public sealed record FigureSlot(string Name, string Joint, string Shown,
    IReadOnlyDictionary<string, IReadOnlyList<string>> Attachments)
{
    public FigureSlot(string name, string joint, params string?[] parts)
        : this(name, joint, name,
            new Dictionary<string, IReadOnlyList<string>> { [name] = [.. parts.OfType<string>()] })
    {
    }
}
