using kvo.engine.driver;
using kvo.engine.tests.ui;

namespace kvo.engine.tests.driver;

public sealed class ReadingTests : ScreenTest
{
    const string Page = """
        Page 400x300 at 0,0
          Title 100x20 at 0,0
            + TextLabel
              m_text = "とおいひ"
          {0}
        """;

    const string Long = """
        Long 100x20 at 0,100
            + TextLabel
              m_text = "とおいひのなか"
              m_wraps = no
        """;

    const string Near = """
        Near 100x20 at 60,10
            + TextLabel
              m_text = "とおいひ"
        """;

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

    const string NearArrow = """
        Arrow 20x20 at 92,0
            + ImageView
          After 100x20 at 120,0
            + TextLabel
              m_text = "とおいひ"
        """;

    const string Grid = """
        Grid 100x20 at 0,100
            + GridLayout
              m_columns = 2
            A 50x20
            B 50x20
        """;

    [Theory]
    [InlineData(Beside, null)]
    [InlineData(Behind, null)]
    [InlineData(Near, "stands in")]
    [InlineData(Long, "there is")]
    [InlineData(Arrow, null)]
    [InlineData(NearArrow, "touches")]
    [InlineData(Grid, null)]
    [InlineData(Grid + "\n    C 50x20", "its children take")]
    public void Texts_and_rows_without_enough_room_are_reported(string other, string? fault)
    {
        Show(Page.Replace("{0}", other));
        Frames(2);

        var faults = new Driver(Host).FindFaults();

        if (fault == null) Assert.Empty(faults);
        else Assert.Contains(fault, Assert.Single(faults));
    }
}
