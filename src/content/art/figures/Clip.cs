namespace kvo.content.art.figures;

/// <summary>A movement. Its poses are those of <paramref name="Hold"/>; frames count at 30 a second.</summary>
/// <param name="Job">The only job that moves so; none for all others.</param>
public sealed record Clip(string Name, int Length, Hold Hold, string? Job, bool IsLoop)
{
    public List<ClipKey> Keys { get; } = [];
    public List<ClipEvent> Events { get; } = [];
}
