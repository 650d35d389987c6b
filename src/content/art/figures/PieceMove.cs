namespace kvo.content.art.figures;

/// <summary>The movement of a piece: its angle and place relative to rest, or whether it is hidden.</summary>
public readonly record struct PieceMove(float Angle, float X, float Y, bool IsGone = false);
