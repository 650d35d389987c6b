/*
 * Checks drawn pictures by their pixels, bounds and keys. Most tests go through the whole art
 * library, gather the names that break a rule and expect that list to be empty, so a failure shows
 * every culprit at once. The pixel tests rely on four bytes per pixel, row by row, with the
 * opacity in the last byte; EdgeAlpha and Pixel read the bytes in this way.
 */
using kvo.content.art;
using kvo.content.art.colours;
using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.tests.art;

public sealed class PictureTests
{
    [Fact]
    public void A_picture_is_always_drawn_alike_until_its_key_changes()
    {
        var pictures = new ArtPictures(TestLook.Art);
        var (once, again, other) =
            (pictures.Find("icon.gold.48")!, pictures.Find("icon.gold.48")!, pictures.Find("icon.gold.47")!);
        // Equal keys have to mean equal pixels, and a different size has to give a different key.
        Assert.Equal(once.Draw().Pixels, again.Draw().Pixels);
        Assert.Equal(once.Key, again.Key);
        Assert.NotEqual(once.Key, other.Key);
    }

    [Fact]
    public void In_another_light_a_part_of_it_is_in_every_colour()
    {
        var dusk = ColorSet.Plain.In(Tint.Parse("white~night:50"));
        Assert.Equal(new SKColor(0x97, 0x9B, 0xB8), dusk.Find(Tint.Parse("white")));
        // The light has to be part of the key, or pictures in two lights would count as the same.
        Assert.NotEqual(ColorSet.Plain.Key, dusk.Key);
    }

    [Fact]
    public void No_part_of_a_figure_exceeds_its_bounds()
    {
        // Smooth edges may leave a faint trace on the border, up to 32 of 255.
        const int softEdge = 32;
        // Parts are drawn on several threads at once, so drawing must not change shared state. The
        // turn by 20 degrees makes the bounds differ from those of the upright part.
        var cut = TestLook.Art.Parts.AsParallel().Where(part =>
            EdgeAlpha(
                Sketch.Around([new Layer(part, SKMatrix.CreateRotationDegrees(20f), TestLook.Art.Recipes[0].Colors)])
                    .Draw(part.Name)) > softEdge);
        Assert.Empty(cut.Select(part => part.Name));
    }

    [Theory, InlineData(20), InlineData(34), InlineData(64)]
    public void Every_icon_fits_into_its_square(int size)
    {
        // A hundredth of a pixel is allowed on each side for rounding: an icon of 20 may reach
        // from -0.01 to 20.01.
        var square = SKRect.Inflate(SKRect.Create(size, size), 0.01f, 0.01f);
        var outside = TestLook.Art.Parts.Where(part => KitPictures.IsIcon(part.Name)
            && !square.Contains(KitPictures.Find(TestLook.Art, $"{part.Name}.{size}")!.Layers[0].Bounds));
        Assert.Empty(outside.Select(part => part.Name));
    }

    [Fact]
    public void Rays_have_faded_away_where_they_end()
    {
        var rays = new ArtPictures(TestLook.Art).Find("kit.rays.soft")!.Draw();
        Assert.InRange(Alpha(0.5f), 60, 255);
        Assert.InRange(Alpha(0.95f), 0, 16);

        // One of the rays runs from the middle straight to the right.
        int Alpha(float way) =>
            rays.Pixels[(rays.Height / 2 * rays.Width + (int)(rays.Width * (1f + way) / 2f)) * 4 + 3];
    }

    [Theory, InlineData("嵐の主"), InlineData("十五夜のお茶会"), InlineData("みそかのお返しまつり")]
    [InlineData("ないしょの地図をかたづける、とても長い夜")]
    public void The_title_of_a_banner_never_reaches_its_characters(string title)
    {
        var covered = TestLook.Art.Poses.Banners.Keys.Where(name =>
        {
            var banner = ScenePictures.Find(TestLook.Art, $"banner.{name}")!.WithTitle($"banner.{name}", title);
            // A long title may be split into lines, but no character may get lost.
            Assert.Equal(title, string.Concat(banner.Letters.Select(static line => line.Text)));
            // The letter that reaches farthest right, with its ink, is compared with the leftmost
            // edge of the layers. The first layer is left out of this.
            return banner.Letters.Max(static line => line.Place.X + line.Width + line.Ink)
                > banner.Layers.Skip(1).Min(static layer => layer.Bounds.Left);
        });
        Assert.Empty(covered);
    }

    [Fact]
    public void An_atlas_contains_each_picture_once_with_repeated_edges()
    {
        var pictures = new ArtPictures(TestLook.Art);
        string[] names = ["kit.panel", "kit.footer", "icon.gold", "glyph.back"];
        // Single also demands that these four pictures fit into one atlas.
        var atlas = Assert.Single(Atlas.Pack(names.Select(name => pictures.Find(name)!)));
        byte[] pixels = atlas.Draw();

        Assert.Equal(names.Order(), atlas.Places.Select(place => place.Picture.Name).Order());
        foreach (var (job, left, top) in atlas.Places)
        {
            var picture = job.Draw();
            // The loops go one pixel beyond each side. There Clamp picks the nearest pixel of the
            // picture, so column -1 has to repeat column 0.
            for (int y = -1; y <= picture.Height; y++)
                for (int x = -1; x <= picture.Width; x++)
                    Assert.Equal(
                        Pixel(picture.Pixels, picture.Width, Math.Clamp(x, 0, picture.Width - 1),
                            Math.Clamp(y, 0, picture.Height - 1)),
                        Pixel(pixels, atlas.Width, left + x, top + y));
        }
    }

    /// <summary>The highest opacity at the edge of the picture.</summary>
    static int EdgeAlpha(Picture picture)
    {
        int strongest = 0;
        // The first and last columns are read in full; the columns between them only at the top
        // and bottom, as y then jumps by the height less one.
        for (int x = 0; x < picture.Width; x++)
            for (int y = 0; y < picture.Height; y += x == 0 || x == picture.Width - 1 ? 1 : picture.Height - 1)
                strongest = Math.Max(strongest, picture.Pixels[(y * picture.Width + x) * 4 + 3]);
        return strongest;
    }

    /// <summary>
    /// Reads all four channels as one number, so a single comparison covers colour and opacity.
    /// </summary>
    static int Pixel(byte[] pixels, int width, int x, int y) => BitConverter.ToInt32(pixels, (y * width + x) * 4);
}
