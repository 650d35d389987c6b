namespace kvo.content.art.figures;

/// <summary>
/// A movement. Its poses are relative to those of <paramref name="Hold"/>; there are 30 frames in a second.
/// </summary>
/// <param name="Job">The job that has this movement; null for all others.</param>
public sealed record Clip(ContentPlace Place, string Name, int Length, Hold Hold, string? Job, bool IsLoop)
{
    public List<ClipKey> Keys { get; } = [];
    public List<ClipEvent> Events { get; } = [];
}
