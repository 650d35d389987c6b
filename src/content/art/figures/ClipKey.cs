namespace kvo.content.art.figures;

/// <param name="IsQuick">Whether the movement to this pose begins and ends abruptly.</param>
public sealed record ClipKey(int Frame, FigurePose Pose, bool IsQuick);
