namespace kvo.content;

/// <summary>One fault in the texts of the content, with its place.</summary>
public sealed record ContentError(ContentPlace Place, string Message)
{
    public override string ToString() => $"{Place}: {Message}";
}
