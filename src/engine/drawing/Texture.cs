namespace kvo.engine.drawing;

/// <summary>
/// Pixels that can be drawn. The engine keeps them until the window has taken them over;
/// <see cref="Device"/> is the window's own.
/// </summary>
public sealed class Texture(string name, int width, int height, byte[]? pixels = null) : IAsset, IMortal
{
    /// <summary>One white pixel, for plain colour.</summary>
    public static readonly Texture White = new("white", 1, 1, [255, 255, 255, 255]) { KeepsPixels = true };

    public string Name => name;
    public int Width => width;
    public int Height => height;

    /// <summary>
    /// How many pixels make one unit of a canvas. Pictures of the content have more than one, so that they stay sharp
    /// on large screens.
    /// </summary>
    public float Density { get; init; } = 1f;

    /// <summary>The size in units.</summary>
    public Vector2 Size => new(ToUnits(width), ToUnits(height));

    /// <summary>
    /// The pixels as premultiplied RGBA from the upper left corner, or none once the window holds them.
    /// </summary>
    public byte[]? Pixels { get; set; } = pixels;

    /// <summary>
    /// Creates the pixels again. With this, a window can release the texture while it isn't visible.
    /// </summary>
    public Func<byte[]>? Source { get; init; }

    /// <summary>
    /// Whether the pixels will be changed again. The window copies them then instead of taking them over.
    /// </summary>
    public bool KeepsPixels { get; init; }

    /// <summary>A number that rises whenever pixels were replaced.</summary>
    public int Version { get; private set; }

    /// <summary>The rows that changed since the window last looked, from <c>Start</c> up to <c>End</c>.</summary>
    public (int Start, int End) ChangedRows { get; private set; } = (0, height);

    public object? Device { get; set; }
    public bool IsAlive { get; private set; } = true;

    /// <summary>Whole pictures are made of whole units, though their pixels are rounded.</summary>
    public int ToUnits(int pixels) => Math.Max(1, (int)MathF.Round(pixels / Density));

    public void Replace(byte[] pixels)
    {
        Pixels = pixels;
        NoteChange(0, height);
    }

    /// <summary>Says that rows of <see cref="Pixels"/> were written in place.</summary>
    public void NoteChange(int startRow, int endRow)
    {
        ChangedRows = ChangedRows.Start >= ChangedRows.End
            ? (startRow, endRow)
            : (Math.Min(ChangedRows.Start, startRow), Math.Max(ChangedRows.End, endRow));
        Version++;
    }

    /// <summary>Says that the window has taken over all that changed.</summary>
    public void NoteUpload()
    {
        ChangedRows = default;
        if (!KeepsPixels) Pixels = null;
    }

    /// <summary>Says that the window has let go of it until somebody sees it again.</summary>
    public void NoteRelease()
    {
        Device = null;
        ChangedRows = (0, height);
    }

    public void Unload()
    {
        IsAlive = false;
        Pixels = null;
        (Device as IDisposable)?.Dispose();
        Device = null;
    }
}
