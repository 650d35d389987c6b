namespace kvo.content.art.outlines;

/// <summary>One fault in the files that pictures are drawn from, with its place.</summary>
public sealed record OutlineError(string File, int Line, string Message)
{
    public override string ToString() => $"{File}:{Line}: {Message}";
}
