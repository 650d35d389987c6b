/*
 * Measures the time and the allocations of a frame in which a few of 500 copied tiles change. Run
 * builds the scene, warms it up, and then passes the same Step to each measurement, so the frame
 * counter runs on through all of them. The first two results are taken before the drawing list is
 * watched, the last two after, which makes their order matter.
 */
using kvo.engine.templates;
using kvo.engine.text;
using kvo.engine.ui;
using kvo.window.text;

namespace kvo.bench.loop;

/// <summary>A frame with 2,000 live UI nodes, of which 50 change, without drawing.</summary>
sealed class FrameSpeed : Measurement
{
    /// <summary>
    /// Has to be a multiple of four, because a tile counts as four nodes: 2000 gives 500 copies.
    /// </summary>
    const int Count = 2000;
    const int Changes = 50;

    /// <summary>A tile of four nodes, so that each change affects its neighbours.</summary>
    const string Tile = """
        Tile 200x30 at 0,0
          + RowLayout
            m_spacing = 4
          Picture 20x20
            + ImageView
          Mark 20x20
            + ImageView
          Label 10x20
            + TextLabel
              m_text = "1000"
            + FitContent
              m_width = yes
              m_height = no
        """;

    /// <summary>
    /// Made beforehand, so that changing a label doesn't allocate a string inside the measured
    /// step. All of them have four digits.
    /// </summary>
    static readonly string[] Numbers = [.. Enumerable.Range(1000, 100).Select(number => number.ToString())];

    public override IEnumerable<Result> Run()
    {
        using var host = new GameHost { TextShaper = new TextShaper() };
        new SceneObject("Camera").Add<Camera>();
        var canvas = new SceneObject("Canvas");
        canvas.Place.HasRect = true;
        canvas.Add<Canvas>();
        var tile = TemplateReader.Read("tile", Tile, new ComponentTypes(), new NoAssets());
        var images = new List<ImageView>();
        var labels = new List<TextLabel>();
        for (int i = 0; i < Count / 4; i++)
        {
            var copy = tile.Copy(canvas);
            images.Add(copy.Find<ImageView>("Picture")!);
            labels.Add(copy.Find<TextLabel>("Label")!);
        }

        int frame = 0;
        void Step()
        {
            frame++;
            for (int i = 0; i < Changes / 2; i++)
            {
                // Steps of 7 keep the 25 tiles of a frame distinct, since 24 * 7 is less than 500.
                // Frame 1 changes tiles 31, 38 and so on up to 199. Each gets a new picture size
                // and label text, which makes 50 changes.
                int index = (frame * 31 + i * 7) % images.Count;
                // The width runs from 20 to 39 and then starts again.
                images[index].Place.SizeDelta = new Vector2(20f + frame % 20, 20f);
                labels[index].Text = Numbers[(frame + i) % Numbers.Length];
            }
            host.Frame();
        }

        // These rounds aren't measured. They let one-time work and growing buffers settle before
        // the limit of zero bytes applies.
        for (int i = 0; i < 300; i++) Step();
        yield return new Result("2,000 nodes, 50 of them change", Fastest(Step, rounds: 200) * 1000, "ms", Most: 0.6);
        yield return new Result("allocated", Allocated(Step, rounds: 100), "bytes", Most: 0);
        host.Drawing.IsWatched = true;
        yield return new Result("the same with the drawing list", Fastest(Step, rounds: 200) * 1000, "ms",
            Most: 0.6);
        yield return new Result("allocated", Allocated(Step, rounds: 100), "bytes", Most: 0);
    }
}
