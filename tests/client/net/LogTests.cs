/*
 * Tests the log on the screen that LogPresenter builds from the events of ServerAccessManager. The
 * constructor shows the view and then creates the manager, whose first report becomes the first
 * line. Report pushes further events, and Lines and Texts read what stands on the screen, oldest
 * first.
 */
using kvo.client.tests.ui;
using kvo.engine.numbers;
using kvo.engine.text;
using kvo.engine.ui;
using R3;

namespace kvo.client.tests.net;

public sealed class LogTests : UiTest
{
    /// <summary>
    /// Verbose is masked from the start, and three lines are kept. The odd colour #000001 marks
    /// lines whose colour is still that of the template.
    /// </summary>
    const string View = """
        Log
          + LogPresenter
            maxLog = 3
            logParent = Lines
            logTemplate = Line
            eventMask = Verbose
          Lines
          Line off
            + ImageView
              m_color = #000001
            Text
              + TextLabel
        """;

    readonly SceneObject m_view;

    public LogTests()
    {
        m_view = Show(View);
        // The reports begin with the server client, which may be created after their view.
        Host.Frame();
        new SceneObject("ServerAccessManager").Add<ServerAccessManager>();
        Host.Frame();
        Host.Frame();
    }

    SceneObject[] Lines => [.. m_view.Find("Lines")!.Children];
    string Texts => string.Join(' ', Lines.Select(static line => line.GetBelow<TextLabel>()!.Text));

    [Fact]
    public void Each_report_is_a_line_and_the_oldest_lines_disappear()
    {
        Assert.Equal("Initialize OkvServerService.", Texts);
        Report(LogEventType.Warning, "a");
        Report(LogEventType.Exception, "b");
        Report(LogEventType.Info | LogEventType.Warning, "c");
        // The fourth report has pushed out the first. A warning and an exception get colours of
        // their own, while Info together with Warning keeps the template's.
        Assert.Equal("a b c", Texts);
        Assert.Equal([new(1f, 0.5f, 0f), new(1f, 0.4f, 0.4f), Color.Parse("#000001")],
            Lines.Select(static line => line.Get<ImageView>()!.Color));
    }

    [Theory]
    [InlineData(LogEventType.None, false)]
    [InlineData(LogEventType.Verbose, false)]
    [InlineData(LogEventType.Verbose | LogEventType.Info, true)]
    [InlineData(LogEventType.Visible | LogEventType.Info, false)]
    public void Hidden_kinds_of_reports_are_not_shown(LogEventType type, bool isShown)
    {
        Report(type, "a");
        Assert.Equal(isShown, Texts.EndsWith('a'));
    }

    [Fact]
    public void Kinds_of_reports_can_be_hidden_and_shown_again()
    {
        // Mask events change what is shown afterwards and add no line themselves, so a is lost and
        // b appears.
        Report(LogEventType.MaskOn | LogEventType.Warning, "");
        Report(LogEventType.Warning, "a");
        Report(LogEventType.MaskOff | LogEventType.Warning, "");
        Report(LogEventType.Warning, "b");
        Assert.Equal("Initialize OkvServerService. b", Texts);
    }

    static void Report(LogEventType type, string message) =>
        ((Subject<LogEvent>)ServerAccessManager.Instance.Events).OnNext(new LogEvent(type, message));
}
