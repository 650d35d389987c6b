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

    /// <summary>How many pixels one canvas unit takes: the 1280 x 720 units of a canvas always fit.</summary>
    public static float Scale => Math.Min(Width / 1280f, Height / 720f);

    /// <summary>
    /// The nearest point on a whole pixel under the main camera, because letters between pixels are blurred. <paramref
    /// name="matrix"/> leads into the world. Rotated objects stay where they are.
    /// </summary>
    public static Vector2 ToWholePixel(Vector2 point, in Matrix3x2 matrix)
    {
        if (matrix.M12 != 0f || matrix.M21 != 0f || matrix.M11 == 0f || matrix.M22 == 0f) return point;

        var view = Camera.MainView;
        var perUnit = Size / view.Size;
        var pixel = (Vector2.Transform(point, matrix) - view.Min) * perUnit;
        var shift = new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)) - pixel;
        return point + shift / perUnit / new Vector2(matrix.M11, matrix.M22);
    }

    /// <summary>
    /// Sets the size of the drawn area. The window calls this before the first scene, and whenever its size has
    /// changed.
    /// </summary>
    public static void Resize(int width, int height)
    {
        Width = width;
        Height = height;
    }
}
