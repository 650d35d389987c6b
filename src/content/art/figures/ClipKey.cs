namespace kvo.content.art.figures;

/// <param name="IsQuick">The way to this pose has no soft start and end.</param>
public sealed record ClipKey(int Frame, FigurePose Pose, bool IsQuick);
