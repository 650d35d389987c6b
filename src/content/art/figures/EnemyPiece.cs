using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>A piece of an enemy at rest. Of two like pieces the second is called foot2.</summary>
/// <param name="Part">The outlines, as "enemy.moku.foot".</param>
public sealed record EnemyPiece(string Name, string Part, SKPoint Place, float Turned, float Scale);
