/*
 * Checks that files put into a bundle by a writer come back unchanged, that references between
 * them lead to the same objects, and that damaged input is refused. Sample writes one bundle with
 * every kind of file used here; most tests turn it into bytes, load these through the host and
 * compare. Asynchronous loads need frames, which Wait provides. Unloading either leaves the loaded
 * assets alive or ends them with the bundle.
 */
using kvo.engine.bundles;
using kvo.engine.formats;
using kvo.engine.sound;
using kvo.engine.templates;

namespace kvo.engine.tests.bundles;

public sealed class BundleTests : GameTest
{
    public sealed class Table : DataAsset
    {
        public List<int> rows = [];
        public string picture = "";
        public Sprite? Sprite;
        /// <summary>
        /// Finds its picture by name once the fields are filled, which shows that a data file can
        /// refer to another file of its bundle.
        /// </summary>
        protected override void OnLoaded(ITemplateAssets assets) =>
            Sprite = (Sprite?)assets.FindAsset(typeof(Sprite), picture);
    }

    sealed class Poster : Component
    {
        [Template] public Sprite? m_picture = null;
    }

    /// <summary>
    /// Templates name their components as text, so the assembly with Poster has to be known before
    /// a bundle with templates is read.
    /// </summary>
    public BundleTests() => Host.Assets.Components = new ComponentTypes(typeof(Poster).Assembly);

    /// <summary>
    /// Four bytes for each pixel, counting up from the first value, so a wrong offset shows at
    /// once. Pixels(8, 100) runs from 100 to 131.
    /// </summary>
    static byte[] Pixels(int count, byte first) => [.. Enumerable.Range(0, count * 4).Select(i => (byte)(first + i))];

    /// <summary>
    /// The pixels may only be read after FetchPixels has succeeded; null stands for a failure.
    /// </summary>
    static byte[]? PixelsOf(Texture texture) => texture.FetchPixels() ? texture.Pixels : null;

    static BundleWriter Sample(bool backwards = false)
    {
        var writer = new BundleWriter("sample.bytes");
        Action[] steps =
        [
            () => writer.AddPicture("UI/Sample/alone.png", 2, 3, Pixels(6, 0), new Slice(1, 0, 1, 0),
                new Vector2(0, 1), density: 0.5f),
            () => writer.AddAtlas(4, 2, 1f, Pixels(8, 100),
                new("UI/Sample/left.png", 0, 0, 2, 2, default, Vector2.Zero),
                new("UI/Sample/right.png", 2, 1, 2, 1, default, Vector2.One)),
            () => writer.AddSound("UI/Sample/click.wav", WaveFile.Write([1, -1, 300, -300])),
            () => writer.AddText("UI/Sample/story.txt", "昔々"),
            () => writer.AddData("UI/Sample/rows.asset", new Table { rows = [3, 1], picture = "right.png" }),
            () => writer.AddTemplate("UI/Sample/Sign.prefab",
                "Sign 10x10\n  + Poster\n    m_picture = UI/Sample/alone.png\n"),
            () => writer.AddTemplate("UI/Sample/Wall.prefab", "Wall 100x100\n  First = UI/Sample/Sign\n"),
            () => writer.AddBytes("UI/Sample/raw.bin", [7, 8, 9]),
        ];
        // Backwards, the wall comes before the sign it contains and the table before its picture,
        // so the writer can't depend on what was added earlier.
        foreach (var step in backwards ? steps.Reverse() : steps) step();
        return writer;
    }

    /// <summary>
    /// Runs at most five frames for a load to finish. GetResult then hands on the value, or throws
    /// the task's own exception without wrapping it.
    /// </summary>
    T Wait<T>(Task<T> task)
    {
        for (int i = 0; i < 5 && !task.IsCompleted; i++) Host.Frame();
        return task.GetAwaiter().GetResult();
    }

    [Fact]
    public void Every_kind_of_file_can_be_read_from_a_stored_bundle()
    {
        string stored = Path.Combine(AppContext.BaseDirectory, "bundles", "samples", "sample.bytes");
        // The stored file shows that older bytes stay readable, the fresh one that the writer
        // still fits the reader.
        foreach (byte[] file in (byte[][])[File.ReadAllBytes(stored), Sample().ToArray()])
        {
            var bundle = Host.Assets.Load(file);
            Assert.Same(bundle, Host.Assets.Find("sample.bytes"));

            var alone = Wait(bundle.LoadAsync<Sprite>("alone.png"))!;
            // The picture has 2x3 pixels at a density of 0.5, so its size is 2 / 0.5 by 3 / 0.5.
            Assert.Equal((4, 6, new Slice(1, 0, 1, 0), new Vector2(0, 1)),
                (alone.Width, alone.Height, alone.Slice, alone.Pivot));
            Assert.Equal(Pixels(6, 0), PixelsOf(alone.Texture));
            Assert.Same(alone.Texture, bundle.Load<Texture>("alone"));

            var right = bundle.Load<Sprite>("UI/Sample/right")!;
            Assert.Same(bundle.Load<Sprite>("left")!.Texture, right.Texture);
            Assert.Equal((2, 1), (right.Width, right.Height));
            Assert.Equal((new Vector2(0.5f), Vector2.One), right.Uv);
            // The right picture begins at column 2 of row 1 in an atlas 4 pixels wide: (4 + 2) * 4
            // = 24. Its texture holds only the cut-out, while its sprite shares the texture of the
            // whole atlas.
            Assert.Equal(Pixels(8, 100)[24..], bundle.Load<Texture>("right")!.Pixels);

            Assert.Equal([1, -1, 300, -300], bundle.Load<AudioClip>("click")!.Samples.ToArray());
            Assert.Equal("昔々", bundle.Load<TextAsset>("story.txt")!.Text);
            Assert.Equal([7, 8, 9], bundle.Load<BytesAsset>("raw")!.Content.ToArray());
            var table = bundle.Load<Table>("rows.asset")!;
            Assert.Equal([3, 1], table.rows);
            Assert.Same(right, table.Sprite);
            // The wall contains the sign, and the sign names the picture. Even through two
            // templates it is the same object and not a second copy.
            Assert.Same(alone, bundle.Load<SceneObject>("Wall.prefab")!.Find("First")!.Get<Poster>()!.m_picture);

            Assert.Equal(["alone", "left", "right"], Wait(bundle.LoadAllAsync<Sprite>()).Select(sprite => sprite.Name));
            // The name exists, but as a text. A wrong type gives null like an unknown name, and
            // neither writes a complaint, as the end of the test checks.
            Assert.Null(bundle.Load<AudioClip>("story"));
            Assert.Null(bundle.Load<TextAsset>("nothing"));
            // Both rounds use the same bundle name, so the first has to leave before the second is
            // loaded.
            bundle.Unload(withAssets: false);
        }
        Assert.Empty(Complaints);
    }

    [Fact]
    public void The_order_in_which_files_are_added_does_not_change_a_bundle() =>
        Assert.Equal(Sample().ToArray(), Sample(backwards: true).ToArray());

    [Fact]
    public void A_finished_bundle_can_be_added_to_another_one()
    {
        var writer = new BundleWriter("sample.bytes");
        writer.AddPicture("UI/Sample/new.png", 1, 1, Pixels(1, 0));
        writer.AddAll(Sample().ToArray());
        var whole = Sample();
        whole.AddPicture("UI/Sample/new.png", 1, 1, Pixels(1, 0));
        Assert.Equal(whole.ToArray(), writer.ToArray());
    }

    [Fact]
    public void Assets_outlive_their_bundle_unless_they_are_unloaded_with_it()
    {
        var kept = Host.Assets.Load(Sample().ToArray());
        var sprite = kept.Load<Sprite>("alone");
        kept.Unload(withAssets: false);
        Assert.True(Life.IsAlive(sprite));
        // The left picture wasn't loaded before, and an unloaded bundle gives out nothing new.
        Assert.Null(kept.Load<Sprite>("left"));
        Assert.Empty(Host.Assets.Bundles);

        var gone = Host.Assets.Load(Sample().ToArray());
        var table = gone.Load<Table>("rows")!;
        var template = gone.Load<SceneObject>("Sign");
        // Still under way when the bundle goes. It has to end with null and must not bring a clip
        // to life afterwards.
        var late = gone.LoadAsync<AudioClip>("click");
        gone.Unload(withAssets: true);
        Assert.False(table.IsAlive || Life.IsAlive(table.Sprite) || Life.IsAlive(template));
        Assert.Null(Wait(late));
    }

    [Fact]
    public void A_bundle_that_was_cut_short_is_refused()
    {
        byte[] whole = Sample().ToArray();
        for (int length = 0; length < whole.Length; length++)
        {
            Assert.Throws<InvalidDataException>(() => Host.Assets.Load(whole[..length]));
            // The same cut, filled up with zeros to the full length, so a check of the length
            // alone can't notice it. Such a file may load or be refused, but no other exception
            // may escape.
            byte[] patched = [.. whole[..length], .. new byte[whole.Length - length]];
            try { Host.Assets.Load(patched); }
            catch (InvalidDataException) { }
        }
    }

    [Fact]
    public void Two_files_with_the_same_name_are_refused() =>
        Assert.Contains("A/B/x.txt", Assert.Throws<ArgumentException>(() =>
        {
            var writer = new BundleWriter("b");
            writer.AddText("A/B/x.txt", "");
            // The paths differ but both end in B/x.txt, which is enough for a clash. The message
            // names the file that was there first.
            writer.AddText("A/C/B/x.txt", "");
        }).Message);

    [Fact]
    public void A_large_picture_is_stored_in_parts_and_joined_again()
    {
        // 3,604,000 bytes of noise, which hardly shrink when compressed. The fixed seed gives the
        // same picture in each run.
        byte[] pixels = new byte[1000 * 901 * 4];
        new Random(1).NextBytes(pixels);
        var writer = new BundleWriter("big");
        writer.AddPicture("big.png", 1000, 901, pixels);
        Assert.Equal(pixels, PixelsOf(Host.Assets.Load(writer.ToArray()).Load<Texture>("big")!));
    }
}
