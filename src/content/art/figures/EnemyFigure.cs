using kvo.content.art.colours;
using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>An enemy or a support unit at rest, with its ground point at 0, 0.</summary>
public static class EnemyFigure
{
    public static IEnumerable<Layer> Draw(ArtLibrary art, EnemyPlan plan, float scale, float line)
    {
        var zoom = SKMatrix.CreateScale(scale, scale);
        float lineRate = line / (3f * scale);
        return plan.Pieces.Select(
            piece => new Layer(art[piece.Part], zoom.PreConcat(Rest(piece)), ColorSet.Plain, lineRate));
    }

    /// <summary>Gives the place of a piece at rest. A negative scale mirrors it.</summary>
    static SKMatrix Rest(EnemyPiece piece) => SKMatrix.CreateTranslation(piece.Place.X, piece.Place.Y)
        .PreConcat(SKMatrix.CreateRotationDegrees(piece.Turned))
        .PreConcat(SKMatrix.CreateScale(piece.Scale, MathF.Abs(piece.Scale)));
}
