using kvo.engine.input;
using kvo.engine.templates;
using kvo.engine.ui;

namespace kvo.engine.tests.ui;

/// <summary>
/// A game without a window, with a camera and a canvas. Screens are written as templates, and controlled like with
/// mouse and keyboard.
/// </summary>
public abstract class ScreenTest : GameTest, ITemplateAssets
{
    static readonly ComponentTypes Types = new(typeof(ScreenTest).Assembly);
    readonly SceneObject m_camera;

    protected ScreenTest()
    {
        Host.TextShaper = new SquareLetters();
        Screen.Resize(1280, 720);
        m_camera = new SceneObject("Camera");
        m_camera.Add<Camera>();
        Canvas = NewCanvas("Canvas", 0);
    }

    protected Canvas Canvas { get; }
    protected Camera Camera => m_camera.Get<Camera>()!;
    protected InputQueue Input => Host.Pointers.Queue;

    protected static Canvas NewCanvas(string name, int order)
    {
        var canvas = new SceneObject(name).Add<Canvas>();
        canvas.Order = order;
        canvas.Object.Add<TouchReceiver>();
        return canvas;
    }

    /// <summary>
    /// Adds a copy of a template to the canvas. Places are counted from the upper left corner of 1280 x 720.
    /// </summary>
    protected SceneObject Show(string template, Canvas? canvas = null) =>
        TemplateReader.Read("test", template, Types, this).Copy((canvas ?? Canvas).Object);

    /// <summary>The middle of an object, in pixels of the screen.</summary>
    protected Vector2 PlaceOf(SceneObject node)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        node.Place.GetWorldCorners(corners);
        return Camera.ToScreen((corners[0] + corners[2]) * 0.5f);
    }

    protected void Tap(SceneObject node) => Tap(PlaceOf(node));

    protected void Tap(Vector2 place)
    {
        Input.PressMouse(place);
        Input.ReleaseMouse(place);
        Frames(2);
    }

    protected void Press(Vector2 place)
    {
        Input.PressMouse(place);
        Host.Frame();
    }

    protected void Drag(params ReadOnlySpan<Vector2> places)
    {
        foreach (var place in places)
        {
            Input.MoveMouse(place);
            Host.Frame();
        }
    }

    protected void Release(Vector2 place)
    {
        Input.ReleaseMouse(place);
        Host.Frame();
    }

    public SceneObject? FindTemplate(string path) => null;
    public virtual object? FindAsset(Type type, string path) => null;
}

/// <summary>
/// Every letter is a square of its size, western ones half as wide. A line is as high as its letters.
/// </summary>
sealed class SquareLetters : ITextShaper
{
    public float Advance(int character, in TextStyle style) =>
        (character < 0x80 ? 0.5f : 1f) * style.Size + style.Spacing;

    public float Ascent(in TextStyle style) => 0.8f * style.Size;
    public float Descent(in TextStyle style) => 0.2f * style.Size;

    /// <summary>The only letter that the fonts don't have.</summary>
    public const char Unknown = '☃';

    public bool Knows(int character) => character != Unknown;

    public bool TryGetGlyph(int character, in TextStyle style, bool outline, out Glyph glyph)
    {
        glyph = new Glyph(Texture.White, new Rect(0f, -0.2f * style.Size, Advance(character, style), style.Size),
            Vector2.Zero, Vector2.One);
        return true;
    }
}
