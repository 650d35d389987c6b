namespace kvo.engine.drawing;

/// <summary>
/// Pixels that can be drawn. The engine keeps them until the window has taken them over;
/// <see cref="Device"/> is the window's own.
/// </summary>
public sealed class Texture(string name, int width, int height, byte[]? pixels = null) : IAsset, IMortal
{
    /// <summary>One white pixel, for plain colour.</summary>
    public static readonly Texture White = new("white", 1, 1, [255, 255, 255, 255]);

    public string Name => name;
    public int Width => width;
    public int Height => height;

    /// <summary>Premultiplied RGBA from the upper left corner, or none once the window holds them.</summary>
    public byte[]? Pixels { get; set; } = pixels;

    /// <summary>Rises when pixels were replaced.</summary>
    public int Version { get; private set; }

    public object? Device { get; set; }
    public bool IsAlive { get; private set; } = true;

    public void Replace(byte[] pixels)
    {
        Pixels = pixels;
        Version++;
    }

    public void Unload()
    {
        IsAlive = false;
        Pixels = null;
        (Device as IDisposable)?.Dispose();
        Device = null;
    }
}
