/*
 * Checks the driver's search for layout faults and for covered texts. Each fragment below is put
 * into the slot of Page, next to a title of 100x20 at the top left, and the finished scene is
 * shown for two frames before the driver is asked. A fragment's fault is given as a part of the
 * expected message, and null means that nothing may be reported.
 */
using kvo.engine.driver;
using kvo.engine.tests.ui;

namespace kvo.engine.tests.driver;

public sealed class ReadingTests : ScreenTest
{
    /// <summary>
    /// The slot is filled with Replace. It gives the first line of a fragment its indentation, so
    /// the further lines have to bring their own four spaces or more.
    /// </summary>
    const string Page = """
        Page 400x300 at 0,0
          Title 100x20 at 0,0
            + TextLabel
              m_text = "とおいひ"
          {0}
        """;

    /// <summary>
    /// Seven characters without wrapping need more than the width of 100.
    /// </summary>
    const string Long = """
        Long 100x20 at 0,100
            + TextLabel
              m_text = "とおいひのなか"
              m_wraps = no
        """;

    /// <summary>
    /// Overlaps the title's box from 60 to 100 across and from 10 to 20 down.
    /// </summary>
    const string Near = """
        Near 100x20 at 60,10
            + TextLabel
              m_text = "とおいひ"
        """;

    /// <summary>
    /// The same overlap as in Near, but the sheet's picture lies between the two texts and hides
    /// the title.
    /// </summary>
    const string Behind = """
        Sheet 400x300 at 0,0
            + ImageView
          Near 100x20 at 60,10
            + TextLabel
              m_text = "とおいひ"
        """;

    const string Beside = """
        Beside 100x20 at 120,0
            + TextLabel
              m_text = "とおいひ"
        """;

    const string Arrow = """
        Arrow 20x20 at 100,0
            + ImageView
          After 100x20 at 120,0
            + TextLabel
              m_text = "とおいひ"
        """;

    /// <summary>
    /// The arrow reaches from 92 to 112 and so 8 into the title's box, while the one in Arrow
    /// begins exactly at its end.
    /// </summary>
    const string NearArrow = """
        Arrow 20x20 at 92,0
            + ImageView
          After 100x20 at 120,0
            + TextLabel
              m_text = "とおいひ"
        """;

    /// <summary>
    /// Two children fill the one row. The theory's last case adds C as a third child, which needs a
    /// second row that a height of 20 cannot hold.
    /// </summary>
    const string Grid = """
        Grid 100x20 at 0,100
            + GridLayout
              m_columns = 2
            A 50x20
            B 50x20
        """;

    /// <summary>
    /// Reaches from -20 to 80, so the screen's edge cuts it. In ButtonOfList a mask cuts it
    /// instead, which is no fault.
    /// </summary>
    const string Button = """
        Button 100x50 at -20,100
            + ImageView
            + Button
        """;

    const string ButtonOfList = """
        List 400x100 at 0,100
            + RectMask
            Button 100x50 at -20,0
              + ImageView
              + Button
        """;

    /// <summary>
    /// Reaches from -100 to 0 and is wholly outside, which is not reported.
    /// </summary>
    const string ButtonElsewhere = """
        Button 100x50 at -100,100
            + ImageView
            + Button
        """;

    /// <summary>
    /// Reaches from -60 to 1340 and from -40 to 760, so it overhangs a 1280x720 screen on each
    /// side.
    /// </summary>
    const string ButtonEverywhere = """
        Button 1400x800 at -60,-40
            + ImageView
            + Button
        """;

    /// <summary>
    /// Only the glow passes the edge, and it takes no touches.
    /// </summary>
    const string Ornament = """
        Button 100x50 at 0,100
            + ImageView
            + Button
            Glow 200x150 at -50,-50
              + ImageView
                m_takesTouches = no
        """;

    [Theory]
    [InlineData(Beside, null)]
    [InlineData(Behind, null)]
    [InlineData(Near, "stands in")]
    [InlineData(Long, "there is")]
    [InlineData(Arrow, null)]
    [InlineData(NearArrow, "touches")]
    [InlineData(Button, "beyond the screen")]
    [InlineData(ButtonOfList, null)]
    [InlineData(ButtonElsewhere, null)]
    [InlineData(ButtonEverywhere, null)]
    [InlineData(Ornament, null)]
    [InlineData(Grid, null)]
    [InlineData(Grid + "\n    C 50x20", "its children take")]
    public void Texts_rows_and_buttons_without_enough_room_are_reported(string other, string? fault)
    {
        Show(Page.Replace("{0}", other));
        Frames(2);

        var faults = new Driver(Host).FindFaults();

        if (fault == null) Assert.Empty(faults);
        else Assert.Contains(fault, Assert.Single(faults));
    }

    [Theory]
    [InlineData("Plate 50x20 at 40,10", true)]
    [InlineData("Plate 50x20 at 40,60", false)]
    [InlineData("Sheet 400x300 at 0,0\n    + ImageView\n  Plate 50x20 at 40,10", false)]
    public void Texts_are_reported_that_only_this_object_covers(string plate, bool isCovered)
    {
        // The ImageView goes to the last object of the inserted text, which is the plate each
        // time. In the third case the sheet already hides the title, so the plate is not the only
        // cover.
        var page = Show(Page.Replace("{0}", $"{plate}\n    + ImageView"));
        Frames(2);

        Assert.Equal(isCovered, new Driver(Host).FindTextsBehind(page.Find("Plate")!).Any());
    }
}
