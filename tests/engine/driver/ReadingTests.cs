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

    [Theory]
    [InlineData(Beside, null)]
    [InlineData(Behind, null)]
    [InlineData(Near, "stands in")]
    [InlineData(Long, "there is")]
    public void Texts_that_cannot_be_read_well_are_named(string other, string? fault)
    {
        Show(Page.Replace("{0}", other));
        Frames(2);

        var faults = new Driver(Host).FindTextFaults();

        if (fault == null) Assert.Empty(faults);
        else Assert.Contains(fault, Assert.Single(faults));
    }
}
