using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>A movement. Its poses are those of <paramref name="Hold"/>; frames count at 30 a second.</summary>
/// <param name="Job">Only this job moves so; none for all others.</param>
public sealed record Clip(string Name, int Length, Hold Hold, string? Job, bool IsLoop)
{
    public List<ClipKey> Keys { get; } = [];
    public List<ClipEvent> Events { get; } = [];
}

/// <param name="IsQuick">The way to this pose has no soft start and end.</param>
public sealed record ClipKey(int Frame, FigurePose Pose, bool IsQuick);

/// <summary>What the game hears at a frame.</summary>
public sealed record ClipEvent(int Frame, string Name, string Text);

/// <summary>Lights that rise and go out during a clip.</summary>
public sealed record Sparks(string Clip, int From, int To, IReadOnlyList<SKPoint> Places);
