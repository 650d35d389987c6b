namespace kvo.content.art.figures;

/// <param name="IsQuick">Whether the way to this pose has no soft start and end.</param>
public sealed record ClipKey(int Frame, FigurePose Pose, bool IsQuick);
