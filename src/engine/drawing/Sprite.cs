namespace kvo.engine.drawing;

/// <summary>How much of a picture's edge keeps its size when the picture is stretched.</summary>
public readonly record struct Slice(int Left, int Top, int Right, int Bottom)
{
    public bool IsEmpty => this == default;
}

/// <summary>
/// A part of a texture, which is given in pixels from the upper left corner. All its values are in units, whatever the
/// texture's density is.
/// </summary>
public sealed class Sprite(string name, Texture texture, int x, int y, int width, int height) : IAsset, IMortal
{
    /// <summary>How many units of a picture or canvas make one unit of the world.</summary>
    public const float PixelsPerUnit = 100f;

    public string Name => name;
    public Texture Texture => texture;
    public int Width { get; } = texture.ToUnits(width);
    public int Height { get; } = texture.ToUnits(height);
    public Slice Slice { get; init; }

    /// <summary>The point of the picture that stands at its place; 0, 0 is the lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    public Vector2 Size => new(Width, Height);
    public bool IsAlive => texture.IsAlive;

    /// <summary>The upper left and the lower right corner on the texture, from 0 to 1.</summary>
    public (Vector2 Min, Vector2 Max) Uv { get; } =
        (new Vector2((float)x / texture.Width, (float)y / texture.Height),
         new Vector2((float)(x + width) / texture.Width, (float)(y + height) / texture.Height));

    /// <summary>The picture's rectangle in world units about the pivot.</summary>
    public Rect LocalRect => new(
        -Pivot.X * Width / PixelsPerUnit, -Pivot.Y * Height / PixelsPerUnit,
        Width / PixelsPerUnit, Height / PixelsPerUnit);

    /// <summary>Makes one picture of a whole texture.</summary>
    public static Sprite Of(Texture texture) => new(texture.Name, texture, 0, 0, texture.Width, texture.Height);
}
