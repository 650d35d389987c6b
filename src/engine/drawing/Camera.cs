namespace kvo.engine.drawing;

/// <summary>
/// Looks at the world straight ahead. The first one that is switched on is the main camera: the window shows what it
/// sees, and canvases stand before it.
/// </summary>
public sealed class Camera : Component
{
    [Template] float m_size = 3.6f;
    [Template] Color m_background = Color.Black;

    public static Camera? Main => GameHost.Current?.Drawing.Cameras is [var first, ..] ? first : null;

    /// <summary>
    /// Half of the shown height in world units: 3.6 shows 1280 x 720 canvas units on a screen of that shape.
    /// </summary>
    public float Size
    {
        get => m_size;
        set => m_size = value;
    }

    public Color Background
    {
        get => m_background;
        set => m_background = value;
    }

    /// <summary>The part of the world that the camera sees.</summary>
    public Rect View => ViewOf(new Vector2(Place.Position.X, Place.Position.Y), m_size);

    /// <summary>What the main camera sees, or one with its first settings as long as there is none.</summary>
    public static Rect MainView => Main?.View ?? ViewOf(Vector2.Zero, 3.6f);

    static Rect ViewOf(Vector2 middle, float size)
    {
        var half = new Vector2(size * Screen.Width / Screen.Height, size);
        return Rect.FromCorners(middle - half, middle + half);
    }

    /// <summary>Turns pixels of the drawn area into a place in the world, at z 0.</summary>
    public Vector2 ToWorld(Vector2 screen)
    {
        var view = View;
        return view.Min + screen / Screen.Size * view.Size;
    }

    public Vector2 ToScreen(Vector2 world)
    {
        var view = View;
        return (world - view.Min) / view.Size * Screen.Size;
    }

    /// <summary>
    /// Turns a place in the world into one on a canvas, seen from its middle. This is right at any time, while canvases
    /// themselves follow the camera only before input and before drawing.
    /// </summary>
    public Vector2 ToCanvas(Vector2 world) => (ToScreen(world) - Screen.Size / 2f) / Screen.Scale;
}
