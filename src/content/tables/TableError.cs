namespace kvo.content.tables;

/// <summary>One fault in the tables of the game, with its place.</summary>
public sealed record TableError(string File, int Line, string Message)
{
    public override string ToString() => $"{File}:{Line}: {Message}";
}
