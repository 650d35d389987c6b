namespace kvo.content.art.figures;

/// <summary>What a piece does at a moment: turned and moved from its rest, or gone.</summary>
public readonly record struct PieceMove(float Angle, float X, float Y, bool IsGone = false);
