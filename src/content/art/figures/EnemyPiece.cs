using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>
/// A piece of an enemy at rest. If there are two of the same kind, the second one is called foot2, for example.
/// </summary>
/// <param name="Part">The outlines, as "enemy.moku.foot".</param>
public sealed record EnemyPiece(string Name, string Part, SKPoint Place, float Turned, float Scale)
{
    /// <summary>The place at rest. A negative scale mirrors the piece.</summary>
    public SKMatrix Rest => SKMatrix.CreateTranslation(Place.X, Place.Y)
        .PreConcat(SKMatrix.CreateRotationDegrees(Turned))
        .PreConcat(SKMatrix.CreateScale(Scale, MathF.Abs(Scale)));
}
