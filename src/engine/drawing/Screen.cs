namespace kvo.engine.drawing;

/// <summary>
/// The drawn area in pixels, origin at the lower left, y up. It keeps its shape while the game runs:
/// a window of another shape gets black bars.
/// </summary>
public static class Screen
{
    public static int Width { get; private set; } = 1280;
    public static int Height { get; private set; } = 720;
    public static Vector2 Size => new(Width, Height);

    /// <summary>Pixels to one canvas unit: the 1280 x 720 units of a canvas always fit.</summary>
    public static float Scale => Math.Min(Width / 1280f, Height / 720f);

    /// <summary>The window's business, before the first scene and whenever the area grows or shrinks.</summary>
    public static void Resize(int width, int height)
    {
        Width = width;
        Height = height;
    }
}
