/*
 * Checks how a Canvas fits itself to screen and camera, and how canvases inside one another
 * behave. The layout is written for 1280x720, and with a camera size of 3.6 a unit of the world
 * holds 100 pixels. A canvas follows the camera during Host.Frame, so most tests change something,
 * run a frame and then measure. TopCanvas names the canvas drawn last, which works because each
 * picture lies directly below its canvas.
 */
using kvo.engine.ui;

namespace kvo.engine.tests.ui;

public sealed class CanvasTests : ScreenTest
{
    [Theory]
    [InlineData(1280, 720, 1280f, 720f)]
    [InlineData(2560, 1080, 1706.6667f, 720f)]
    [InlineData(2048, 1536, 1280f, 960f)]
    public void A_canvas_shows_at_least_its_reference_size_and_more_on_the_longer_side(int width, int height,
        float unitsX, float unitsY)
    {
        // The smaller of the two ratios sets the scale. For 2560x1080 these are 2 and 1.5, so the
        // width becomes 2560 / 1.5 = 1706.67 and the height stays 720.
        Screen.Resize(width, height);
        // The game does this once on a narrow screen, so that the full width of the field is visible.
        Camera.Size = 3.6f * unitsY / 720f;
        Host.Frame();
        Assert.Equal(unitsX, Canvas.Place.Size.X, 2);
        Assert.Equal(unitsY, Canvas.Place.Size.Y, 2);
        Assert.Equal(0.01f, Canvas.Place.WorldMatrix.M11, 5);
    }

    [Fact]
    public void The_places_of_a_canvas_in_the_world_follow_the_camera()
    {
        var corner = Show("Corner 100x100 at 1180,620");
        Span<Vector2> corners = stackalloc Vector2[4];
        corner.Place.GetWorldCorners(corners);
        // Corner 0 is the lower left and corner 2 the upper right. The square ends at 1280,720 of
        // the layout, the lower right of the screen.
        Near(new Vector2(5.4f, -3.6f), corners[0]);
        Near(new Vector2(6.4f, -2.6f), corners[2]);

        Camera.Place.Position = new Vector3(10, 0, 0);
        Camera.Size = 7.2f;
        Host.Frame();
        corner.Place.GetWorldCorners(corners);
        Near(new Vector2(10 + 10.8f, -7.2f), corners[0]);
        // In the world the square has moved and doubled, but on the screen its middle stays at
        // 1230, 50, counted from the lower left.
        Near(new Vector2(1230, 50), PlaceOf(corner));
    }

    [Theory]
    [InlineData(1600, 720)]
    [InlineData(2048, 1536)]
    public void A_sign_can_be_put_over_a_place_of_the_world_before_the_canvas_has_followed_the_camera(
        int width, int height)
    {
        Screen.Resize(width, height);
        var sign = Show("Sign 10x10 anchor center");
        Host.Frame();
        Camera.Place.Position = new Vector3(10, -2, 0);
        Camera.Size = 5f;
        var place = new Vector2(12, 1);
        // The canvas still has its place and scale from the last frame. ToCanvas has to reckon
        // with the new camera, so that the sign is right once the canvas has followed.
        sign.Place.LocalPosition = new Vector3(Camera.ToCanvas(place), 0f);
        Host.Frame();
        Near(Camera.ToScreen(place), PlaceOf(sign));
    }

    [Fact]
    public void A_canvas_inside_another_one_uses_its_own_order_only_when_it_is_switched_on()
    {
        var inner = Show("""
            Inner
              + Canvas
                m_order = 7
              Picture
                + ImageView
            """);
        var other = NewCanvas("Other", 5);
        Show("""
            Picture
              + ImageView
            """, other);
        // An inner canvas fills its parent and keeps a scale of 1, as the outer one has already
        // applied the scale.
        Assert.Equal(Vector3.One, inner.Place.LocalScale);
        Assert.Equal(new Vector2(1280, 720), inner.Place.Size);
        // The order 7 is not used yet, so the 5 of the other canvas wins.
        Assert.Equal("Other", TopCanvas());

        inner.IsActive = false;
        inner.Get<Canvas>()!.HasOwnOrder = true;
        inner.IsActive = true;
        Assert.Equal("Inner", TopCanvas());
        // A new order counts at once, without switching the object off and on.
        inner.Get<Canvas>()!.Order = 4;
        Assert.Equal("Other", TopCanvas());
    }

    [Fact]
    public void A_canvas_that_moves_into_another_one_takes_its_scale()
    {
        var late = NewCanvas("Late", 0);
        late.Object.SetParent(Canvas.Object);
        Host.Frame();
        // Had the canvas kept its own scale of 0.01 below the other one, the product would be
        // 0.0001.
        Assert.Equal(0.01f, late.Place.WorldMatrix.M11, 5);
    }

    [Fact]
    public void A_page_prepared_below_an_inactive_object_keeps_its_place()
    {
        var stock = new SceneObject("Stock") { IsActive = false };
        // While it waits in the stock, the page has no outer canvas. It must not take itself for
        // an outermost one and grow to the size of the screen.
        var page = Show("""
            Page 640x360 at 320,180
              + Canvas
            """).Copy(stock);
        Host.Frame();
        page.SetParent(Canvas.Object);
        // The page is centred, so 24 pixels upwards are 0.24 in the world.
        page.Place.AnchoredPosition = new Vector2(0, 24);
        Host.Frame();
        Assert.Equal(new Vector2(640, 360), page.Place.Size);
        Near(new Vector2(0, 0.24f), new Vector2(page.Place.Position.X, page.Place.Position.Y));
    }

    string TopCanvas() => Host.Drawing.ListBackToFront()[^1].Object.Parent!.Name;

    static void Near(Vector2 expected, Vector2 actual)
    {
        Assert.Equal(expected.X, actual.X, 3);
        Assert.Equal(expected.Y, actual.Y, 3);
    }
}
