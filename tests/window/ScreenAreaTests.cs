/*
 * Checks how ScreenArea turns a rectangle of the game's world into window pixels, for windows of
 * the same shape as the screen, taller and wider.
 */
namespace kvo.window.tests;

public sealed class ScreenAreaTests : IDisposable
{
    readonly GameHost m_host = new();

    /// <summary>The text is 100 to the right of the middle and 40 above it, on a screen of 1280 x 720.</summary>
    [Theory]
    [InlineData(1280, 720, 740, 320, 200, 40)]
    [InlineData(1920, 1080, 1110, 480, 300, 60)]
    [InlineData(1280, 960, 740, 440, 200, 40)]
    [InlineData(1640, 720, 920, 320, 200, 40)]
    public void An_input_method_opens_beside_the_text(
        int windowWidth, int windowHeight, int x, int y, int width, int height)
    {
        Screen.Resize(1280, 720);
        new SceneObject("Camera").Add<Camera>();
        var area = new ScreenArea(1280, 720);
        area.Fit(windowWidth, windowHeight);
        var view = Camera.MainView;
        // World units per screen pixel, which let the text be placed in pixels. Its lower edge is
        // at the middle, so in the window its top is at 360 - 40 = 320. A window 960 high adds a
        // margin of 120 above, giving 440.
        var unit = view.Size / Screen.Size;
        var text = new Rect(view.Center.X + 100f * unit.X, view.Center.Y, 200f * unit.X, 40f * unit.Y);
        Assert.Equal((x, y, width, height), area.ToWindow(text));
    }

    public void Dispose() => m_host.Dispose();
}
