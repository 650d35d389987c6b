/*
 * Drives the scrolling views of the game with markup scenes, simulated touches and hand-stepped
 * frames. The first tests cover cPoolingScroll: MakeList builds a list whose callbacks create
 * cells and note which entries are set up, and the tests then move the content and compare the
 * visible cells with the rows that should be in view. The later tests cover the looping banners
 * and a list inside another list, where a swipe needs some frames to settle before positions are
 * read.
 */
using System.Reflection;
using kvo.engine.ui;

namespace kvo.client.tests.ui;

public sealed class ScrollListTests : UiTest
{
    /// <summary>
    /// Places is the number of places the entry takes in a row, and Size is what the list uses to
    /// lay it out. IsHidden can change after Setup, and the list takes notice when ForceUpdateNode
    /// is called.
    /// </summary>
    sealed record Entry(int Number, Vector2 Size, int Places = 1) : IRecycleScrollNode
    {
        public bool IsHidden;
        public Vector2 GetNodeSize() => Size;
        public int GetLineSize() => Places;
        public bool IsExclude() => IsHidden;
    }

    sealed class Cell : ScrollContentBase<Entry>
    {
        public Entry? Shown;
    }

    /// <summary>
    /// Numbers of the entries in the order they were set up. A number appears again when its entry
    /// is set up again, which lets tests tell a reused cell from an untouched one.
    /// </summary>
    readonly List<int> m_setUp = [];

    /// <summary>
    /// Builds a list with a 400x600 view. The settings are inserted right behind a field line, so
    /// they must begin with a line break and four spaces to become further fields of
    /// cPoolingScroll. The replacements cut "List" from the start of the paths, because paths are
    /// relative to the shown root, which is List itself.
    /// </summary>
    cPoolingScroll MakeList(int perRow = 1, string settings = "")
    {
        var list = Show<cPoolingScroll>($"""
            List 400x600 at 0,0
              + cPoolingScroll
                m_scroll = List:ScrollView
                m_lineMaxNum = {perRow}
                m_updateRowSize = 100{settings}
              + ScrollView
                m_content = List/View/Content
              + ImageView
              View
                + RectMask
                Content 400x100 at 0,0 pivot 0,1
            """.Replace("= List:", "= :").Replace("= List/", "= "));
        list.ContentCreateFunc = () =>
        {
            var cell = new SceneObject("Cell", list.GetContent());
            cell.Place.HasRect = true;
            // Anchored to the upper left corner of the content, so the positions checked below are
            // offsets from there, with y growing negative downwards.
            cell.Place.AnchorMin = cell.Place.AnchorMax = new Vector2(0f, 1f);
            return cell.Add<Cell>();
        };
        list.SetupContentFunc = (content, node) =>
        {
            ((Cell)content).Shown = (Entry)node;
            m_setUp.Add(((Entry)node).Number);
        };
        return list;
    }

    static IEnumerable<Cell> Cells(cPoolingScroll list) => list.GetPoolContents().Cast<Cell>();
    /// <summary>
    /// The pool may hold cells that are switched off, and its order need not follow the entries, so
    /// the visible numbers are picked out and sorted.
    /// </summary>
    static int[] Shown(cPoolingScroll list) =>
        [.. Cells(list).Where(static cell => cell.IsVisible).Select(static cell => cell.Shown!.Number).Order()];

    [Fact]
    public void A_row_is_as_high_as_its_highest_entry()
    {
        var list = MakeList(perRow: 3);
        list.Setup(Enumerable.Range(0, 7).Select(static i => new Entry(i, new Vector2(100, 50))));
        // Seven entries with three in a row make three rows, and 3 × 50 = 150.
        Assert.Equal((3, 150f), (list.GetRowNum(), list.GetContent()!.Place.Size.Y));
        var fourth = Cells(list).Single(static cell => cell.Shown!.Number == 4);
        // Entry 4 is the second in the second row. Its centre lies at 100 + 50 = 150 across and 50
        // + 25 = 75 down.
        Assert.Equal(new Vector3(150, -75, 0), fourth.Place.LocalPosition);

        list = MakeList(perRow: 2);
        list.Setup([new Entry(0, new Vector2(100, 50), Places: 3), new Entry(1, new Vector2(100, 50))]);
        // Three places in rows of two fill the first row and one place of the second, so entry 1
        // lands in the second column of the second row.
        Assert.Equal(new Vector3(150, -75, 0), Cells(list)
            .Single(static cell => cell.Shown!.Number == 1).Place.LocalPosition);

        // An entry that takes a whole row must not leave a gap.
        list = MakeList(perRow: 1);
        list.Setup([new Entry(0, new Vector2(100, 50), Places: 3), new Entry(1, new Vector2(100, 50))]);
        Assert.Equal((2, 100f), (list.GetRowNum(), list.GetContent()!.Place.Size.Y));
    }

    [Theory]
    [InlineData("")]
    [InlineData("\n    m_marginPos = 0,0\n    m_marginScale = 1,1.334")]
    public void A_long_list_creates_cells_only_for_visible_rows(string settings)
    {
        var list = MakeList(settings: settings);
        var entries = Enumerable.Range(0, 1000).Select(static i => new Entry(i, new Vector2(400, 100))).ToList();
        list.Setup(entries);
        var content = list.GetContent()!.Place;
        Host.Frame();
        // One unit of movement is tested on its own because it is enough to bring a seventh row
        // into view: at 0 the rows 0 to 5 fill the 600 units, at 1 the rows 0 to 6 are partly
        // visible.
        foreach (int moved in (int[])[0, 1, .. Enumerable.Range(1, 80).Select(static i => i * 50)])
        {
            content.AnchoredPosition = new Vector2(0f, moved);
            Host.Frame();
            var shown = Shown(list);
            // Every row that is partly visible.
            foreach (int row in Enumerable.Range(moved / 100, moved % 100 == 0 ? 6 : 7)) Assert.Contains(row, shown);
        }
        Assert.InRange(list.GetPoolContents().Count(), 7, 9);
        // While the list moves downwards, an entry is set up at most once. A cell that stays in
        // view must not be set up again on each frame.
        Assert.Equal(m_setUp.Distinct().Count(), m_setUp.Count);

        list.ScrollTo(entries[500]);
        // Row 500 starts at 500 × 100 = 50000, and the view then reaches to row 505. No frame is
        // run here, so ScrollTo has to refresh the cells itself.
        Assert.Equal(50000f, content.AnchoredPosition.Y);
        Assert.Contains(505, Shown(list));
    }

    [Fact]
    public void A_horizontal_list_shows_every_column_that_is_partly_visible()
    {
        var list = MakeList(settings: "\n    m_scrollType = Horizon");
        list.Setup(Enumerable.Range(0, 100).Select(static i => new Entry(i, new Vector2(100, 600))));
        var content = list.GetContent()!.Place;
        foreach (int moved in Enumerable.Range(0, 60).Select(static i => i * 30))
        {
            // Content moves left to show later columns, hence the minus. Four columns fill the 400
            // units, and a fifth is partly visible when the offset is not a multiple of 100.
            content.AnchoredPosition = new Vector2(-moved, 0f);
            Host.Frame();
            foreach (int column in Enumerable.Range(moved / 100, moved % 100 == 0 ? 4 : 5))
                Assert.Contains(column, Shown(list));
        }
        Assert.InRange(list.GetPoolContents().Count(), 5, 7);
    }

    [Fact]
    public void Scrolling_through_thousands_of_entries_allocates_nothing()
    {
        var list = MakeList();
        // Replaces the callback of MakeList, whose growing m_setUp list would itself allocate
        // memory.
        list.SetupContentFunc = static (content, node) => ((Cell)content).Shown = (Entry)node;
        list.Setup(Enumerable.Range(0, 5000).Select(static i => new Entry(i, new Vector2(400, 100))));
        var content = list.GetContent()!.Place;
        // Fills the pool and runs the code paths once before memory is measured.
        Scroll(100);
        // On a busy machine something else may allocate memory, but not in each of the five measurements.
        Assert.Equal(0, Enumerable.Range(0, 5).Min(_ =>
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Scroll(40);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }));
        // 100 + 5 × 40 = 300 frames of 64 units move the content by 19200, so row 192 is at the
        // top. This proves that the measured frames really scrolled.
        Assert.Contains(192, Shown(list));

        void Scroll(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                content.AnchoredPosition += new Vector2(0f, 64f);
                Host.Frame();
            }
        }
    }

    [Fact]
    public void Excluded_entries_take_no_place_in_a_list()
    {
        var list = MakeList();
        var entries = Enumerable.Range(0, 5)
            .Select(static i => new Entry(i, new Vector2(400, 100)) { IsHidden = i == 1 }).ToList();
        list.Setup(entries);
        Assert.Equal([0, 2, 3, 4], Shown(list));
        Assert.Equal(400f, list.GetContent()!.Place.Size.Y);
        entries[2].IsHidden = true;
        // IsHidden is read anew here. The remaining rows move up and are set up again although
        // they were visible before.
        list.ForceUpdateNode();
        Assert.Equal([0, 3, 4], Shown(list));
        // Rows that stay visible also show their changes.
        Assert.Equal([0, 3, 4], m_setUp[^3..]);
        list.Setup(Array.Empty<Entry>());
        Assert.Equal((0, 0f), (Shown(list).Length, list.GetContent()!.Place.Size.Y));
    }

    [Fact]
    public void A_row_that_comes_back_into_view_shows_what_has_changed_meanwhile()
    {
        var list = MakeList();
        list.Setup(Enumerable.Range(0, 100).Select(static i => new Entry(i, new Vector2(400, 100))));
        // Row 0 ends at 100, yet at 150 it is still shown as a spare row before the view. At 200
        // it is given up.
        ScrollTo(150f);
        ScrollTo(200f);
        Assert.DoesNotContain(0, Shown(list));
        m_setUp.Clear();
        // Row 0 has no visible cell at this moment, so the refresh must still take effect when it
        // returns. Since m_setUp was just emptied, finding 0 in it later means that the row was
        // set up after the change.
        list.ForceUpdateNode();
        ScrollTo(150f);
        Assert.Contains(0, Shown(list));
        Assert.Contains(0, m_setUp);

        void ScrollTo(float moved)
        {
            list.GetContent()!.Place.AnchoredPosition = new Vector2(0f, moved);
            Host.Frame();
        }
    }

    /// <summary>
    /// The content is as wide as three banners of 400, so a position of 0 shows the left one, 0.5
    /// the middle one and 1 the right one.
    /// </summary>
    const string Loop = """
        Banners 400x100 at 100,100
          + cLoopScrollRect
            m_content = View/Content
            m_elastic = no
          + ImageView
          View
            Content 1200x100 at 0,0
              + RowLayout
        """;

    [Fact]
    public void A_swipe_turns_to_the_next_banner_and_the_last_is_followed_by_the_first()
    {
        var view = Show<cLoopScrollRect>(Loop);
        var banners = view.Object.Add<ScrollObject>();
        // The field is not public and ScrollObject is added by code here, not by markup, so the
        // view is put in by reflection before Setup is called.
        typeof(ScrollObject).GetField("m_scroll", BindingFlags.Instance | BindingFlags.NonPublic)!
            .SetValue(banners, view);
        var template = SceneObject.NewTemplate("Banner");
        template.Place.HasRect = true;
        template.Place.Size = new Vector2(400, 100);
        var drawn = new Dictionary<int, int>();
        int selected = -1;
        banners.Setup(template, 5, 0, (index, slot) => drawn[slot.SiblingIndex] = index, index => selected = index);
        // The keys are the places from left to right. Banner 0 is in the middle, and with five
        // banners the one before it is number 4.
        Assert.Equal([4, 0, 1], drawn.OrderBy(static pair => pair.Key).Select(static pair => pair.Value));
        Frames(3);
        Assert.Equal(0.5f, view.HorizontalPosition, 0.001f);

        var middle = PlaceOf(view);
        Press(middle);
        for (int i = 1; i <= 10; i++) Move(middle + new Vector2(12 * i, 0));
        // The finger rests before it is lifted, so the release has no speed of its own.
        Frames(20);
        Release(middle + new Vector2(120, 0));
        Frames(20);
        // Dragging to the right brings the banner on the left, number 4. The position is back at
        // 0.5 because the three places are drawn anew around the selected banner.
        Assert.Equal((4, 0.5f), (selected, view.HorizontalPosition));

        banners.OnRightButton();
        Frames(20);
        Assert.Equal(0, selected);
        banners.ChangeTarget(3);
        Frames(20);
        Assert.Equal(3, selected);
        Assert.Equal([2, 3, 4], drawn.OrderBy(static pair => pair.Key).Select(static pair => pair.Value));
    }

    [Fact]
    public void A_short_swipe_returns_to_the_same_banner()
    {
        var view = Show<cLoopScrollRect>(Loop);
        Frames(3);
        var ends = new List<bool>();
        view.SetOnScrollMaxEvent(ends.Add);
        // Near the middle stop at 0.5, so ending the drag leads back there and no end is reported.
        view.HorizontalPosition = 0.53f;
        view.OnBeginDrag(new(0));
        view.OnEndDrag(new(0));
        Frames(20);
        Assert.Equal((0, 0.5f), (ends.Count, view.HorizontalPosition));

        view.SnapForce(1f);
        // The turn to the right end must pause while the object is off and finish once it is on
        // again, and only then is the end reported.
        view.Object.IsActive = false;
        Frames(5);
        Assert.Empty(ends);
        view.Object.IsActive = true;
        Frames(20);
        Assert.Equal([true], ends);
    }

    [Fact]
    public void A_drag_across_an_inner_list_moves_the_outer_one()
    {
        Show("""
            Outer 400x300 at 100,100
              + ScrollView
                m_content = View/Content
                m_horizontal = yes
                m_vertical = no
              + ImageView
              View
                Content 800x300 at 0,0 pivot 0,1
                  Inner 400x300 at 0,0
                    + ExpandScrollRect
                      m_isChildScrollRect = yes
                      m_content = View/Content/Inner/Area/List
                    + ImageView
                    Area
                      List 400x900 at 0,0 pivot 0,1
            """);
        var outer = Canvas.Object.Find<ScrollView>("Outer")!;
        var inner = Canvas.Object.FindBelow("Inner")!.Get<ExpandComponent.ExpandScrollRect>()!;
        // A mostly sideways swipe that starts on the inner list must be handed to the outer one
        // and leave the inner one at its top, which is position 1.
        Swipe(new Vector2(-60, 10));
        Assert.True(outer.HorizontalPosition > 0.05f);
        Assert.Equal(1f, inner.VerticalPosition);
        float across = outer.HorizontalPosition;
        Swipe(new Vector2(10, 60));
        Assert.True(inner.VerticalPosition < 0.95f);
        Assert.Equal(across, outer.HorizontalPosition);

        inner.Setup("0");
        inner.VerticalPosition = 0.25f;
        // The position 0.25 is kept under "0". Context "1" has none yet and starts at the top, and
        // going back to "0" restores 0.25.
        inner.SwitchContext("1");
        Frames(2);
        Assert.Equal(1f, inner.VerticalPosition, 0.001f);
        inner.SwitchContext("0");
        Frames(2);
        Assert.Equal(0.25f, inner.VerticalPosition, 0.001f);

        void Swipe(Vector2 way)
        {
            var start = PlaceOf(outer);
            Press(start);
            for (int i = 1; i <= 6; i++) Move(start + way * i / 6f);
            Frames(10);
            Release(start + way);
            // Both lists must come to rest, or leftover movement would disturb the next
            // comparison.
            Frames(60);
        }
    }
}
