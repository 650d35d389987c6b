using kvo.engine.formats;

namespace kvo.engine.drawing;

/// <summary>
/// The ways to show a picture: unchanged, pulsing, grey, in coarse squares, or only its outline, filled.
/// </summary>
public enum Look { Own, Flicker, Grey, Pixelated, Shape }

/// <summary>
/// A look with its settings. Several renderers can share one; to change the settings for a single renderer, give it a
/// <see cref="Copy"/> first.
/// </summary>
public sealed class Material : DataAsset
{
    Look look;
    float pixelSize = 8f;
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
        ShapeColor = ShapeColor,
    };
}
