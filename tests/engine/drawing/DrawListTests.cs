/*
 * Checks the quads that pictures become: how they are batched, cut, faded and masked, and where
 * they are shown between two frames. Some tests fill a list of their own and read its vertices at
 * once. The others set up a scene, let the host draw frames and read the host's list, which needs
 * IsWatched to be set first. Each quad has four vertices, the first at the lower left and the
 * third at the upper right, so [^4] is the first corner of the last quad.
 */
using kvo.engine.numbers;
using kvo.engine.ui;

namespace kvo.engine.tests.drawing;

public class DrawListTests : GameTest
{
    readonly DrawList m_list = new();
    /// <summary>
    /// With 100 pixels on each side, pixel 10 is at 0.1 in the texture.
    /// </summary>
    readonly Texture m_texture = new("sheet", 100, 100);

    [Fact]
    public void Quads_share_a_batch_until_texture_clip_or_look_changes()
    {
        var other = new Texture("other", 10, 10);
        m_list.AddQuad(m_texture);
        // A clip that is taken back before anything is drawn must not split the batch.
        m_list.Clip = new Rect(0f, 0f, 1f, 1f);
        m_list.Clip = null;
        m_list.AddQuad(m_texture);
        m_list.AddQuad(other);
        m_list.Clip = new Rect(0f, 0f, 1f, 1f);
        m_list.AddQuad(other);
        m_list.Material = new Material(Look.Grey);
        m_list.AddQuad(other);

        Assert.Equal([2, 1, 1, 1], m_list.Batches.ToArray().Select(batch => batch.QuadCount));
    }

    [Theory, InlineData(1), InlineData(2)]
    public void A_sliced_picture_keeps_its_edges_and_stretches_the_middle(int density)
    {
        var sheet = new Texture("sheet", 100 * density, 100 * density) { Density = density };
        var sprite = new Sprite("panel", sheet, 0, 0, 50 * density, 50 * density) { Slice = new Slice(10, 20, 10, 5) };

        m_list.AddSprite(sprite, new Rect(0f, 0f, 200f, 100f), Matrix3x2.Identity, uint.MaxValue, SpriteMode.Sliced);

        Assert.Equal(9, m_list.QuadCount);
        // Nine quads of four vertices; the fifth is the middle.
        var middle = m_list.Vertices.Slice(4 * 4, 4);
        Assert.Equal(new Vector2(10f, 5f), middle[0].Position);
        // The slice is given as left, top, right and bottom. Positions count upwards, so the
        // middle ends at 200 - 10 and 100 - 20.
        Assert.Equal(new Vector2(190f, 80f), middle[2].Position);
        // Places in the texture count downwards: the picture ends at 0.5, and its lower edge of 5
        // leaves 0.45. The density cancels out, as the sheet grows with it.
        AssertNear(new Vector2(0.1f, 0.45f), middle[0].Place);
        AssertNear(new Vector2(0.4f, 0.2f), middle[2].Place);
    }

    [Fact]
    public void A_picture_that_is_shown_in_part_is_cut_and_not_stretched()
    {
        var sprite = new Sprite("bar", m_texture, 0, 0, 50, 50) { Slice = new Slice(10, 10, 10, 10) };

        m_list.AddSprite(sprite, new Rect(0f, 0f, 200f, 50f), Matrix3x2.Identity, uint.MaxValue, SpriteMode.Sliced,
            shown: new Rect(0f, 0f, 100f, 50f));

        // The right edge is missing, and the middle part ends half way.
        Assert.Equal(6, m_list.QuadCount);
        // Quads go row by row. With two columns left, the fourth is the middle one.
        var middle = m_list.Vertices.Slice(3 * 4, 4);
        Assert.Equal((10f, 100f), (middle[0].Position.X, middle[2].Position.X));
        // The middle part reaches from 10 to 190, so the cut at 100 is half way. In the picture
        // that is half way from 10 to 40, which gives 25 of 100 pixels.
        AssertNear(new Vector2(0.25f, 0.1f), middle[2].Place);
    }

    [Fact]
    public void A_tiled_picture_cuts_its_last_column_and_row()
    {
        var sprite = new Sprite("cobble", m_texture, 0, 0, 40, 40);

        m_list.AddSprite(sprite, new Rect(0f, 0f, 100f, 40f), Matrix3x2.Identity, uint.MaxValue, SpriteMode.Tiled);

        Assert.Equal(3, m_list.QuadCount);
        // Vertex 10 is the upper right corner of the third quad. Tiles of 40 fill 80 of 100, so
        // the last shows only 20 pixels of the picture and ends at 0.2 in the texture.
        Assert.Equal(new Vector2(100f, 40f), m_list.Vertices[10].Position);
        AssertNear(new Vector2(0.2f, 0f), m_list.Vertices[10].Place);
    }

    [Fact]
    public void Pictures_in_the_world_fade_with_the_page_on_which_they_are()
    {
        var page = new SceneObject("page").Add<FadeGroup>();
        var map = new SceneObject("map", page.Object).Add<SpriteView>();
        map.Sprite = new Sprite("dot", m_texture, 0, 0, 10, 10);
        page.Alpha = 0.6f;
        map.Draw(m_list);
        // The opacity is in the highest eight bits of the color.
        Assert.Equal(0.6f, (m_list.Vertices[0].Color >> 24) / 255f, 2);

        m_list.Clear();
        page.Alpha = 0f;
        map.Draw(m_list);
        // What is wholly transparent adds no quad at all.
        Assert.Equal(0, m_list.QuadCount);
    }

    [Theory]
    [InlineData(1f, 1f, 0.25f)]     // a step
    [InlineData(5f, 1f, 5f)]        // put elsewhere
    [InlineData(1f, -1f, 1f)]       // turned round
    public void A_picture_between_two_frames_shows_objects_on_their_way(float to, float scale, float shown)
    {
        var thing = new SceneObject("thing").Add<SpriteView>();
        thing.Sprite = new Sprite("dot", m_texture, 0, 0, 10, 10) { Pivot = Vector2.Zero };
        Host.Drawing.IsWatched = true;
        // The first frame gives the old place from which the way to the new one is counted.
        Host.Frame();
        thing.Place.LocalPosition = new Vector3(to, 0f, 0f);
        thing.Place.LocalScale = new Vector3(scale, 1f, 1f);
        Host.Frame();
        var list = Host.Drawing.List;
        list.ShowBetween(0.25f);

        // A step of 1 is shown at a quarter, 0.25. A jump of 5 or a mirrored picture is shown at
        // its goal at once, since nothing moved through the places between.
        Assert.Equal(shown, list.Shown[^4].Position.X, 4);
        // Only Shown holds the places in between; Vertices keep those of the last frame.
        Assert.Equal(to, list.Vertices[^4].Position.X, 4);
        list.ShowBetween(1f);
        Assert.Equal(to, list.Shown[^4].Position.X, 4);
    }

    [Theory]
    [InlineData(0.6f, 0.9f)]    // fades
    [InlineData(0.2f, 0.2f)]    // is switched
    public void A_picture_between_two_frames_shows_colors_on_their_way(float to, float shown)
    {
        var thing = new SceneObject("thing").Add<SpriteView>();
        thing.Sprite = new Sprite("dot", m_texture, 0, 0, 10, 10);
        Host.Drawing.IsWatched = true;
        Host.Frame();
        thing.Color = Color.White.WithAlpha(to);
        Host.Frame();
        Host.Drawing.List.ShowBetween(0.25f);

        // From 1 to 0.6 a quarter of the way is 1 - 0.25 * 0.4 = 0.9. The larger change to 0.2
        // counts as a switch and is shown at once.
        Assert.Equal(shown, (Host.Drawing.List.Shown[^4].Color >> 24) / 255f, 2);
    }

    [Theory]
    [InlineData(2f, 3.6f, 100f)]        // scrolls
    [InlineData(0f, 4f, 100f)]          // shows more
    [InlineData(0f, 4f, -3000f)]        // shows more, and the picture begins far beside the screen
    [InlineData(0f, 6f, 100f)]          // shows much more at once
    public void A_canvas_stays_in_its_place_in_pictures_between_two_frames_while_the_camera_moves(
        float x, float size, float place)
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        Add("button", canvas.Object).Place.LocalPosition = new Vector3(place, 300f, 0f);
        Host.Drawing.IsWatched = true;
        Host.Frame();
        var list = Host.Drawing.List;
        var shown = OnScreen();
        camera.Place.LocalPosition = new Vector3(x, 0f, 0f);
        camera.Size = size;
        // A camera that moves between two frames is only followed in the next one.
        AssertNear(shown, OnScreen());
        Host.Frame();

        list.ShowBetween(0.25f);
        AssertNear(shown, OnScreen());

        // The place as a share of the view. It stays the same only if the view and the vertices
        // are moved between the frames in the same way.
        Vector2 OnScreen() => (list.Shown[^4].Position - list.View.Min) / list.View.Size;
    }

    [Fact]
    public void A_mask_cuts_only_pictures_of_its_own_group()
    {
        Host.Drawing.IsWatched = true;
        var group = new SceneObject("Group").Add<DrawGroup>();
        Add("cut", group.Object).MaskUse = MaskUse.Inside;
        Add("whole", group.Object);
        new SceneObject("Mask", group.Object).Add<SpriteMask>().Sprite = Sprite.Of(m_texture);
        Add("outside", null).MaskUse = MaskUse.Inside;

        Host.Frame();

        var list = Host.Drawing.List;
        var seen = list.Batches.ToArray().Where(batch => batch.MaskUse != MaskUse.None).ToList();
        Assert.Equal(2, seen.Count);
        Assert.NotEqual(seen[0].Mask, seen[1].Mask);
        // The picture outside the group gets a mask with no batches, as the only mask picture
        // belongs to the group. The counts are sorted because the order of drawing doesn't matter
        // here.
        Assert.Equal([0, 1], seen.Select(batch => list.Masks[batch.Mask].BatchCount).Order());
    }

    [Fact]
    public void A_component_that_fails_to_draw_leaves_the_others_alone()
    {
        Host.Drawing.IsWatched = true;
        new SceneObject("Broken").Add<Broken>();
        Add("whole", null);

        Host.Frame();

        // The exception must be caught for each component, so the picture added after the broken
        // one is still drawn and the failure only reaches the log.
        Assert.Equal(1, Host.Drawing.List.QuadCount);
        Assert.Contains(Complaints, line => line.Contains("Broken"));
    }

    sealed class Broken : DrawComponent
    {
        public override void Draw(DrawList list) => throw new InvalidOperationException("no picture");
    }

    SpriteView Add(string name, SceneObject? parent)
    {
        var view = new SceneObject(name, parent).Add<SpriteView>();
        view.Sprite = Sprite.Of(m_texture);
        return view;
    }

    /// <summary>
    /// Shares of a texture are rounded as floats, so an exact comparison could fail.
    /// </summary>
    static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 1e-5f, $"{actual}, not {expected}");
}
