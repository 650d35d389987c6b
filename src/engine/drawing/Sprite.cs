namespace kvo.engine.drawing;

/// <summary>How much of a picture's edge keeps its size when the picture is stretched.</summary>
public readonly record struct Slice(int Left, int Top, int Right, int Bottom)
{
    public bool IsEmpty => this == default;
}

/// <summary>A part of a texture. <paramref name="X"/> and <paramref name="Y"/> count from the upper left, in pixels.</summary>
public sealed class Sprite(string name, Texture texture, int x, int y, int width, int height) : IAsset, IMortal
{
    /// <summary>Picture or canvas units to one world unit.</summary>
    public const float PixelsPerUnit = 100f;

    public string Name => name;
    public Texture Texture => texture;
    public int X => x;
    public int Y => y;
    public int Width => width;
    public int Height => height;
    public Slice Slice { get; init; }

    /// <summary>0, 0 is the lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    public Vector2 Size => new(width, height);
    public bool IsAlive => texture.IsAlive;
}
