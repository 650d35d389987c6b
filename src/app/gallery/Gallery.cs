using System.Numerics;
using kvo.engine.drawing;
using kvo.engine.scene;

namespace kvo.app.gallery;

/// <summary>One scene with everything that the engine can show: the first picture to look at after a change.</summary>
static class Gallery
{
    public static void Build()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Background = Color.Parse("#BFE3F7");

        var sprite = Sprite.Of(Checkers());
        for (int i = 0; i < 5; i++)
        {
            var view = new SceneObject($"Picture {i}").Add<SpriteView>();
            view.Sprite = sprite;
            view.Place.Position = new Vector3(-5f + i * 1.4f, 2.5f, 0f);
            view.Place.LocalAngles = new Vector3(0f, 0f, i * 10f);
            view.Material = new Material("look", (Look)i) { FadeArea = new Rect(0f, 2.2f, 0.9f, 0.6f), FadeWidth = new Vector2(0.3f) };
        }
    }

    static Texture Checkers()
    {
        const int side = 128;
        var pixels = new byte[side * side * 4];
        for (int y = 0; y < side; y++)
            for (int x = 0; x < side; x++)
            {
                var color = (x / 16 + y / 16) % 2 == 0 ? Color.Parse("#FF7A4D") : Color.Parse("#4F7FE3");
                BitConverter.TryWriteBytes(pixels.AsSpan((y * side + x) * 4), color.ToPremultiplied());
            }
        return new Texture("checkers", side, side, pixels);
    }
}
