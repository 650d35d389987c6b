/*
 * Measures a pooled list that scrolls without end: its time per frame, its allocations, the number
 * of its cells and the time including the drawn picture. Run builds the list and its rows from the
 * two text templates, gives the list functions to create and fill cells, and moves its content by
 * hand in Step. A long scroll before the first measurement lets later ones see only the steady
 * state.
 */
using kvo.client.ui;
using kvo.engine.templates;
using kvo.engine.text;
using kvo.engine.ui;
using kvo.window;
using kvo.window.text;
using Microsoft.Xna.Framework.Graphics;

namespace kvo.bench.ui;

/// <summary>Scrolling through 1,000 entries, each with a picture and a name.</summary>
sealed class ListSpeed : Measurement
{
    const int Entries = 1000;

    /// <summary>
    /// The row size of 80 must agree with Entry.GetNodeSize and with the range in Step. A view of
    /// 640 shows eight whole rows.
    /// </summary>
    const string Template = """
        List 600x640
          + cPoolingScroll
            m_scroll = :ScrollView
            m_updateRowSize = 80
            m_marginPos = 0,0
            m_marginScale = 1,1.25
          + ScrollView
            m_content = View/Content
          + ImageView
          View
            + RectMask
            Content 600x100 at 0,0 pivot 0,1
        """;

    /// <summary>
    /// BenchCell can be named here because Run passes this assembly to the component types.
    /// </summary>
    const string Row = """
        Row 600x76
          + ImageView
            m_color = #FBF6EA
          + BenchCell
            m_label = Name
          Face 64x64 at 8,6
            + ImageView
          Name 480x76 at 90,0
            + TextLabel
        """;

    sealed record Entry(string Name) : IRecycleScrollNode
    {
        public Vector2 GetNodeSize() => new(600f, 80f);
        public int GetLineSize() => 1;
        public bool IsExclude() => false;
    }

    sealed class BenchCell : ScrollContentBase<Entry>
    {
        /// <summary>
        /// Set from the row template, where m_label names the object Name, so it is null until a
        /// row is made.
        /// </summary>
        [Template] TextLabel m_label = null!;

        public void Show(Entry entry) => m_label.Text = entry.Name;
    }

    public override IEnumerable<Result> Run()
    {
        using var host = new GameHost { TextShaper = new TextShaper() };
        new SceneObject("Camera").Add<Camera>();
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        var types = new ComponentTypes(typeof(ListSpeed).Assembly, typeof(cPoolingScroll).Assembly);
        var row = TemplateReader.Read("row", Row, types, new NoAssets());
        var list = TemplateReader.Read("list", Template, types, new NoAssets()).Copy(canvas.Object)
            .Get<cPoolingScroll>()!;
        // Both functions are set before Setup hands over the entries, since cells can't be made or
        // filled without them.
        list.ContentCreateFunc = () => row.Copy(list.GetContent()).Get<BenchCell>()!;
        list.SetupContentFunc = static (cell, entry) => ((BenchCell)cell).Show((Entry)entry);
        list.Setup(Enumerable.Range(0, Entries).Select(static i => new Entry($"{i}番目の項目")));

        var content = list.GetContent()!.Place;
        void Step()
        {
            // Moves 70 a frame and wraps at 1,000 x 80 - 640 = 79,360, where the last entry
            // reaches the bottom. From 0, frame 1,134 would be at 79,380 and so lands at 20.
            content.AnchoredPosition =
                new Vector2(content.AnchoredPosition.X, (content.AnchoredPosition.Y + 70f) % (Entries * 80f - 640f));
            host.Frame();
        }

        void Scroll(int frames)
        {
            for (int i = 0; i < frames; i++) Step();
        }

        // Long enough to pass all entries and the jump back to the top once, so first-time work is
        // done before measuring.
        Scroll(1200);
        // Seconds for 100 frames, times 10, are milliseconds for one.
        yield return new Result($"a frame while {Entries:N0} entries scroll", Fastest(() => Scroll(100)) * 10,
            "ms", Most: 0.12);
        yield return new Result("allocated", Allocated(Step, rounds: 300), "bytes", Most: 0);
        yield return new Result("cells", list.GetPoolContents().Count(), "", Most: 11);

        using var target = new RenderTarget2D(Studio.Device, Screen.Width, Screen.Height, false, SurfaceFormat.Color,
            DepthFormat.Depth24Stencil8);
        var pixel = new Microsoft.Xna.Framework.Color[1];
        yield return new Result("the same with its picture", Fastest(() =>
        {
            Step();
            host.Drawing.Redraw();
            Studio.Painter.Paint(host.Drawing.List, Camera.MainView, target, target.Bounds);
            // Reading back one pixel waits until the picture is finished; otherwise the time would
            // cover only handing over the commands.
            target.GetData(0, new(0, 0, 1, 1), pixel, 0, 1);
        }, rounds: 100) * 1000, "ms", Most: 2.5);
    }
}
