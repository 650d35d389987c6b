using kvo.engine.formats;

namespace kvo.engine.drawing;

/// <summary>
/// How a picture is shown: as it is, pulsing, without its colours, in coarse squares, faded at the edges, or only its
/// outline, filled.
/// </summary>
public enum Look { Own, Flicker, Grey, Pixelated, EdgeFade, Shape }

/// <summary>
/// A look with its numbers. Renderers may share one; whoever changes the numbers for one renderer gives it a
/// <see cref="Copy"/> first.
/// </summary>
public sealed class Material : DataAsset
{
    Look look;
    float pixelSize = 8f;
    Rect fadeArea;
    Vector2 fadeWidth;
    Color shapeColor = Color.White;

    public Material() { }

    public Material(Look look) => this.look = look;

    public Look Look => look;

    /// <summary>The side of a square in canvas units, for <see cref="Look.Pixelated"/>.</summary>
    public float PixelSize
    {
        get => pixelSize;
        set => pixelSize = value;
    }

    /// <summary>The world rectangle inside of which everything shows, for <see cref="Look.EdgeFade"/>.</summary>
    public Rect FadeArea
    {
        get => fadeArea;
        set => fadeArea = value;
    }

    /// <summary>
    /// How far outside the area the last trace shows: left and right, below and above; 0 doesn't fade there.
    /// </summary>
    public Vector2 FadeWidth
    {
        get => fadeWidth;
        set => fadeWidth = value;
    }

    /// <summary>The colour that fills the outline, for <see cref="Look.Shape"/>.</summary>
    public Color ShapeColor
    {
        get => shapeColor;
        set => shapeColor = value;
    }

    public Material Copy() => new(look)
    {
        Name = Name,
        PixelSize = PixelSize,
        FadeArea = FadeArea,
        FadeWidth = FadeWidth,
        ShapeColor = ShapeColor,
    };
}
