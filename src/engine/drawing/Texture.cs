namespace kvo.engine.drawing;

/// <summary>
/// Pixels that can be drawn. The engine keeps them until the window has taken them over;
/// <see cref="Device"/> is the window's own.
/// </summary>
public sealed class Texture(string name, int width, int height, byte[]? pixels = null) : IAsset, IMortal
{
    Task<byte[]>? m_coming;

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
    /// The pixels as premultiplied RGBA from the upper left corner. They are null after the window has taken them over,
    /// and before the first call of <see cref="FetchPixels"/> when they come from <see cref="Source"/>.
    /// </summary>
    public byte[]? Pixels { get; set; } = pixels;

    /// <summary>
    /// Creates the pixels, on any thread and as often as needed. With this, nobody has to keep them while the texture
    /// isn't visible.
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

    /// <summary>Creates the pixels if they are missing. False as long as another thread still does that.</summary>
    /// <param name="patience">How long the call waits for another thread; without it, until they are there.</param>
    public bool FetchPixels(TimeSpan? patience = null)
    {
        if (Pixels != null || Source == null) return true;

        if (patience is { } limit)
        {
            m_coming ??= Task.Run(Source);
            if (!m_coming.Wait(limit)) return false;
        }
        Pixels = m_coming == null ? Source() : m_coming.GetAwaiter().GetResult();
        m_coming = null;
        return true;
    }

    /// <summary>Releases pixels that no window has taken over yet, if they can be created again.</summary>
    public void DropPixels()
    {
        if (Source != null && Device == null) Pixels = null;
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

    /// <summary>Called when the window has released the pixels and needs all of them again later.</summary>
    /// <param name="device">What the window holds instead.</param>
    public void NoteRelease(object? device)
    {
        Device = device;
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
