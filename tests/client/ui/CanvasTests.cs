/*
 * Tests how CanvasManager prepares a canvas and how header and camera adapt to the shape of the
 * screen. The screen size is shared by all tests, so it is put back after each one.
 */
using kvo.engine.drawing;

namespace kvo.client.tests.ui;

public sealed class CanvasTests : ClientTest
{
    /// <summary>
    /// The first call moves the button into a content object. The second must find that object and
    /// not wrap the button again, hence the single children.
    /// </summary>
    [Fact]
    public void Setting_up_a_canvas_again_changes_only_its_order()
    {
        var scene = new SceneObject("scene");
        var button = new SceneObject("button", new SceneObject("UICanvas", scene));
        CanvasManager.SetupCanvas(scene, "UICanvas", 10);
        var canvas = CanvasManager.SetupCanvas(scene, "UICanvas", 20);

        Assert.Equal(20, canvas.Order);
        Assert.Equal($"/scene/UICanvas/{CanvasManager.CanvasContentName}/button", button.Path);
        Assert.Single(scene.Children);
        Assert.Single(canvas.Object.Children);
    }

    /// <summary>
    /// At 4:3 the camera size grows by 4/3, from 3.6 to 4.8. A width of 1280 then has a height of
    /// 960, which is 240 more than 720, and the header moves up by half of that. Wider screens
    /// change nothing.
    /// </summary>
    [Theory, InlineData(2048, 1536, 120f, 4.8f), InlineData(1920, 1080, 0f, 3.6f), InlineData(2340, 1080, 0f, 3.6f)]
    public void On_a_tall_screen_the_header_moves_up(int width, int height, float up,
        float cameraSize)
    {
        Screen.Resize(width, height);
        var header = new SceneObject("header");
        CanvasManager.AdjustTopUi(header);
        var camera = new SceneObject("Camera").Add<Camera>();
        var adjuster = camera.Object.Add<CameraAdjuster>();

        Assert.Equal(up, header.Place.LocalPosition.Y, 3);
        Assert.Equal(cameraSize, camera.Size, 3);
        Assert.Equal(cameraSize / 3.6f, adjuster.GetOrthographicRateScale().X, 3);
    }

    public override void Dispose()
    {
        Screen.Resize(1280, 720);
        base.Dispose();
    }
}
