using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace kvo.window;

/// <summary>
/// Where the game is drawn in its window. The area keeps its first proportions; in a window of another shape, <see
/// cref="drawing.Surroundings"/> fills the rest.
/// </summary>
sealed class ScreenArea(int width, int height)
{
    readonly float m_shape = (float)width / height;
    Vector2 m_window = new(width, height);

    public Rectangle Area { get; private set; } = new(0, 0, width, height);

    public void Fit(int windowWidth, int windowHeight)
    {
        if (windowWidth <= 0 || windowHeight <= 0) return;

        m_window = new Vector2(windowWidth, windowHeight);
        int width = Math.Min(windowWidth, (int)MathF.Round(windowHeight * m_shape));
        int height = Math.Min(windowHeight, (int)MathF.Round(windowWidth / m_shape));
        Area = new Rectangle((windowWidth - width) / 2, (windowHeight - height) / 2, width, height);
    }

    /// <summary>
    /// Converts a place in the window, y down, to pixels of the drawn area, y up. Places beside the area are outside
    /// of its size.
    /// </summary>
    public Vector2 ToScreen(Vector2 window) =>
        new Vector2(window.X - Area.X, Area.Bottom - window.Y) / new Vector2(Area.Width, Area.Height) * Screen.Size;

    public Vector2 ShareToScreen(Vector2 share) => ToScreen(share * m_window);

    /// <summary>
    /// Converts a rectangle of the world to the one in the window that shows it, as the main camera sees it.
    /// </summary>
    public (int X, int Y, int Width, int Height) ToWindow(Rect world)
    {
        var view = Camera.MainView;
        var perUnit = new Vector2(Area.Width, Area.Height) / view.Size;
        var corner = new Vector2(world.X - view.X, view.Top - world.Top) * perUnit;
        var size = world.Size * perUnit;
        return (Area.X + (int)MathF.Round(corner.X), Area.Y + (int)MathF.Round(corner.Y),
            (int)MathF.Round(size.X), (int)MathF.Round(size.Y));
    }
}
