namespace kvo.content;

/// <summary>One fault in the texts of the content, with its place.</summary>
public sealed record ContentError(string File, int Line, string Message)
{
    public override string ToString() => $"{File}:{Line}: {Message}";
}
