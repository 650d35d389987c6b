/*
 * Draws small scenes with the real graphics device and reads pixels back to check blending,
 * clipping, soft edges, side margins and the handling of textures. The tests place squares in
 * numbered columns with Add, and At redraws and returns the colour at a column. Some use their own
 * DrawComponent to fill the draw list directly, or paint into their own target. Textures live in
 * the store of the shared Studio.Painter, so settings changed there must be put back.
 */
using System.Runtime.CompilerServices;
using kvo.engine.numbers;
using kvo.window.drawing;
using RenderTarget2D = Microsoft.Xna.Framework.Graphics.RenderTarget2D;

namespace kvo.window.tests.drawing;

/// <summary>The pixels that are really shown on the screen.</summary>
public sealed class PictureTests : IDisposable
{
    static readonly Color Red = new(1f, 0f, 0f);
    static readonly Color Green = new(0f, 1f, 0f);

    readonly GameHost m_host = new();
    readonly Studio m_studio;
    /// <summary>
    /// 100 x 100 pixels of four bytes each, all of them opaque white.
    /// </summary>
    readonly Texture m_white = new("white square", 100, 100, [.. Enumerable.Repeat((byte)255, 40_000)]);

    public PictureTests()
    {
        // Positions are turned into screen pixels through the main camera, so At needs one in
        // every test.
        new SceneObject("Camera").Add<Camera>();
        m_studio = new Studio(m_host);
    }

    [Fact]
    public void The_painter_blends_clips_masks_and_changes_the_look()
    {
        Add(0, Red);
        Add(1, Red with { A = 0.5f });
        Add(2, Red).Material = new Material(Look.Grey);
        Add(3, Red).MaskUse = MaskUse.Inside;
        // Overlaps the mask of column 3 on purpose. At(3.8f) samples x = 0.7, to the right of this
        // square's centre at 0.25, where the mask no longer hides it.
        Add(3.5f, Green).MaskUse = MaskUse.Outside;
        AddMask(3);
        Add(5, Red);
        // Green light added to the red square gives yellow, where a covering picture would give
        // green.
        new SceneObject("Light").Add<Light>().Place.Position = PlaceOf(5);
        Add(6, Green).Material = new Material(Look.Pixelated) { PixelSize = 20f };
        // The shape's colour replaces the red, but the transparency of the view still counts: half
        // of green over black is 128.
        Add(7, Red with { A = 0.5f }).Material = new Material(Look.Shape) { ShapeColor = Green };

        Assert.Equal((255, 0, 0), At(0f));
        Assert.Equal((128, 0, 0), At(1f));
        var (red, green, blue) = At(2f);
        Assert.True(red == green && green == blue, "grey has no colour");
        Assert.Equal((255, 0, 0), At(3f));
        Assert.Equal((0, 255, 0), At(3.8f));
        Assert.Equal((255, 255, 0), At(5f));
        Assert.Equal((0, 255, 0), At(6f));
        Assert.Equal((0, 128, 0), At(7f));
    }

    [Fact]
    public void Turned_pictures_are_clipped_too()
    {
        new SceneObject("Turned").Add<ClippedSquare>();

        Assert.Equal((255, 255, 255), At(0f));
        Assert.Equal((0, 0, 0), At(0.45f));
    }

    [Fact]
    public void A_large_picture_fades_only_where_its_edge_is_soft()
    {
        new SceneObject("Faded").Add<FadedSquare>();

        Assert.InRange(At(0f).Red, 118, 138);
    }

    [Fact]
    public void In_a_wider_window_the_edges_of_the_game_continue_a_little_darker()
    {
        new SceneObject("Halves").Add<Halves>();
        // Fills the draw list, which the painter then reads.
        m_host.Drawing.Redraw();
        using var window = new RenderTarget2D(Studio.Device, 1000, 360);
        // The game takes the middle 640 of 1000 pixels, which leaves a margin of 180 on both
        // sides.
        Studio.Painter.Paint(m_host.Drawing.List, Camera.MainView, window, new(180, 0, 640, 360));
        // The target must be released from the device before its pixels can be read.
        Studio.Device.SetRenderTarget(null);
        var pixels = new Microsoft.Xna.Framework.Color[window.Width * window.Height];
        window.GetData(pixels);

        // Row 180 is halfway down. Pixel 190 is just inside the game, while 90 and 910 are the
        // middles of the two margins.
        var row = pixels.AsSpan(180 * window.Width, window.Width);
        Assert.Equal((255, 0), (row[190].R, row[190].G));
        Assert.True(row[90] is { R: > 100 and < 200, G: 0 }, $"left of the game is {row[90]}");
        Assert.True(row[910] is { R: 0, G: > 100 and < 200 }, $"right of the game is {row[910]}");
    }

    [Fact]
    public void A_texture_shows_its_new_pixels()
    {
        Add(0, Color.White);
        // Also brings the old pixels to the device, so the next check depends on their being
        // replaced there.
        Assert.Equal((255, 255, 255), At(0f));

        m_white.Pixels = new byte[40_000];
        m_white.NoteChange(0, m_white.Height);
        Assert.Equal((0, 0, 0), At(0f));
    }

    [Fact]
    public void A_large_picture_is_released_while_it_is_not_visible_and_restored_afterwards()
    {
        var store = Studio.Painter.Textures;
        var usual = store.Large.Patience;
        const int Dark = 206;
        byte[] pixels = [.. Enumerable.Repeat((byte)255, 1200 * 80 * 4)];
        // Blackens the colour of the left 206 columns and leaves every fourth byte, the opacity,
        // at 255.
        for (int i = 0; i < pixels.Length; i++)
            if (i % 4 < 3 && i / 4 % 1200 < Dark) pixels[i] = 0;
        using var isCreated = new ManualResetEventSlim();
        // Blocks until the test allows it, so the full picture can't come back while the preview
        // is being checked.
        byte[] Create()
        {
            isCreated.Wait();
            return pixels;
        }

        var large = new Texture("large", 1200, 80, pixels) { Source = Create };
        // A new frame has time for a new texture, however long the pictures of other tests took.
        store.BeginFrame();
        var whole = store.Find(large)!;
        // With no patience, the next frame releases the large texture at once. The store is shared
        // with other tests, so the usual value returns right after.
        store.Large.Patience = TimeSpan.Zero;
        store.BeginFrame();
        store.Large.Patience = usual;
        Assert.True(((DeviceTexture)large.Device!).IsPreview);
        Assert.True(whole.Texture.IsDisposed);

        // The preview is shown until another thread has created the pixels.
        Assert.Equal(150, store.Find(large)!.Texture.Width);
        var light = Add(0, Color.White);
        // The sprite starts at column 206, and 206 / 8 = 25.75 lies inside a preview pixel that
        // also covers dark columns. A red value of 255 shows that none of that darkness reaches
        // the sprite's edge.
        light.Sprite = new Sprite("light", large, Dark, 0, 1200 - Dark, 80);
        Assert.Equal(255, RedAtLeftEdge(light));
        // The view has to go before the last check, which puts another one into the same column.
        light.Object.Destroy();
        isCreated.Set();
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // Each turn begins a new frame and asks for the texture again, until the full width is
            // back or 30 seconds have passed.
            store.BeginFrame();
            return store.Find(large)!.Texture.Width == 1200;
        }, TimeSpan.FromSeconds(30)));
        Add(0, Color.White).Sprite = Sprite.Of(large);
        Assert.Equal((255, 255, 255), At(0f));
    }

    [Fact]
    public void Unused_pictures_make_room_for_others_on_the_shared_textures()
    {
        // Thirty-two of these textures fill all shared pages.
        for (int i = 0; i < 40; i++)
        {
            Studio.Painter.Textures.BeginFrame();
            Assert.True(IsShared(), $"picture {i} found no room");
            // Nothing refers to the texture any more, so collecting it lets its place be used
            // again. Without this the 40 pictures would need more room than the pages have.
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }

        // Inlining could keep the texture reachable from the loop's own method, and it might not
        // be collected.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static bool IsShared() =>
            Studio.Painter.Textures.Find(
                new Texture("forgotten", 1000, 1000, new byte[4_000_000]))!.Texture.Width > 1000;
    }

    public void Dispose()
    {
        // The studio was made from the host, so it goes first.
        m_studio.Dispose();
        m_host.Dispose();
    }

    /// <summary>Adds light to everything behind it, without covering it.</summary>
    sealed class Light : DrawComponent
    {
        public override void Draw(DrawList list) =>
            list.AddQuad(Texture.White, new Rect(-0.5f, -0.5f, 1f, 1f), Vector2.Zero, Vector2.One,
                Place.WorldMatrix, Green.ToPremultiplied(Blend.Add));
    }

    /// <summary>Red on the left of the screen, green on the right.</summary>
    sealed class Halves : DrawComponent
    {
        public override void Draw(DrawList list)
        {
            var view = Camera.MainView;
            var half = view with { Width = view.Width / 2f };
            Add(half, Red);
            Add(half with { X = view.Center.X }, Green);

            void Add(Rect place, Color color) => list.AddQuad(Texture.White, place, Vector2.Zero, Vector2.One,
                Matrix3x2.Identity, color.ToPremultiplied(Blend.Normal));
        }
    }

    sealed class ClippedSquare : DrawComponent
    {
        public override void Draw(DrawList list)
        {
            var middle = PlaceOf(0);
            // The clip stays upright and lies wholly inside the turned square, so the edges that
            // show are those of the clip.
            list.Clip = new Rect(middle.X - 0.3f, middle.Y - 0.3f, 0.6f, 0.6f);
            var matrix = Matrix3x2.CreateRotation(0.3f) * Matrix3x2.CreateTranslation(middle.X, middle.Y);
            list.AddQuad(Texture.White, new Rect(-0.5f, -0.5f, 1f, 1f), Vector2.Zero, Vector2.One, matrix,
                uint.MaxValue);
        }
    }

    /// <summary>Half transparent in the middle, and opaque a little above.</summary>
    sealed class FadedSquare : DrawComponent
    {
        public override void Draw(DrawList list)
        {
            var middle = PlaceOf(0);
            var square = new Rect(middle.X - 0.5f, middle.Y - 0.1f, 1f, 3f);
            list.Clip = square;
            // The lower edge fades over 0.2, and the sampled middle is 0.1 above it. That is half
            // the way, so about 128 of 255.
            list.Edges = new SoftEdges(square.Y, square.Top, Below: 0.2f, Above: 0f);
            list.AddQuad(Texture.White, square, Vector2.Zero, Vector2.One, Matrix3x2.Identity, uint.MaxValue);
        }
    }

    /// <summary>Doesn't wait for large textures, unlike <see cref="At"/>.</summary>
    int RedAtLeftEdge(SpriteView view)
    {
        const float Side = 0.1f;
        m_host.Drawing.Redraw();
        using var target = new RenderTarget2D(Studio.Device, 8, 8);
        float left = view.Place.Position.X + view.Sprite!.LocalRect.X;
        // Paints only a strip 0.1 wide, starting exactly at the sprite's left edge, so the first
        // pixel lies right beside that edge.
        Studio.Painter.Paint(m_host.Drawing.List, new Rect(left, -Side, Side, Side), target, target.Bounds);
        byte[] pixels = new byte[8 * 8 * 4];
        target.GetData(pixels);
        return pixels[0];
    }

    SpriteView Add(float column, Color color)
    {
        var view = new SceneObject($"Square {column}").Add<SpriteView>();
        view.Sprite = Sprite.Of(m_white);
        view.Color = color;
        view.Place.Position = PlaceOf(column);
        return view;
    }

    void AddMask(float column)
    {
        var mask = new SceneObject("Mask").Add<SpriteMask>();
        mask.Sprite = Sprite.Of(m_white);
        mask.Place.Position = PlaceOf(column);
    }

    /// <summary>
    /// Columns are 1.5 apart: column 0 is at x = -5, and column 2 at -2.
    /// </summary>
    static Vector3 PlaceOf(float column) => new(-5f + column * 1.5f, 0f, 0f);

    (int Red, int Green, int Blue) At(float column)
    {
        var place = Camera.Main!.ToScreen(new Vector2(PlaceOf(column).X, 0f));
        // Captures a single screen pixel, whose first three bytes are red, green and blue.
        var pixels = m_host.Drawing.Capture(new Rect(place.X, place.Y, 1f, 1f)).Pixels!;
        return (pixels[0], pixels[1], pixels[2]);
    }
}
