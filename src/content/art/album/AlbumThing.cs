using kvo.content.art.colours;
using kvo.content.art.figures;
using SkiaSharp;

namespace kvo.content.art.album;

/// <summary>A unit, an enemy or a part of the scenery in a picture of the album.</summary>
/// <param name="Pose">What differs from the pose at rest; only units have one.</param>
/// <param name="IsBare">Whether a unit has put its weapon away.</param>
/// <param name="Light">The tint whose mixed colours are in everything here; null for daylight.</param>
public sealed record AlbumThing(string Name, SKMatrix Place, FigurePose Pose, bool IsBare, Tint? Light);
