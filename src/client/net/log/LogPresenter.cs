/*
 * Turns the reports of ServerAccessManager into coloured lines in a scrolling list and repeats
 * them in the program's log. On the first frame a routine starts that waits for the manager to
 * exist and then subscribes to its events. OnEvent either changes the mask of hidden kinds or adds
 * a line. A new line sets m_framesToFollow, which makes OnFrame scroll the list.
 */
using System.Collections;
using kvo.engine.system;

namespace kvo.client.net;

/// <summary>Shows the reports of the server client above the game, for developers.</summary>
public sealed class LogPresenter : Component
{
    /// <summary>
    /// A kind without an entry, such as Assertion, or a mix of several kinds keeps the colour of
    /// the template.
    /// </summary>
    static readonly Dictionary<LogEventType, Color> Colors = new()
    {
        [LogEventType.Info] = Color.White,
        [LogEventType.ServerInfo] = Color.White,
        [LogEventType.Verbose] = new(1f, 1f, 0.75f),
        [LogEventType.VVerbose] = new(1f, 1f, 0.5f),
        [LogEventType.VVVerbose] = new(1f, 1f, 0f),
        [LogEventType.ServerVerbose] = new(0.75f, 0.75f, 1f),
        [LogEventType.ServerVVerbose] = new(0.5f, 0.5f, 1f),
        [LogEventType.ServerVVVerbose] = new(0.25f, 0.25f, 1f),
        [LogEventType.Warning] = new(1f, 0.5f, 0f),
        [LogEventType.Error] = Color.Black,
        [LogEventType.Exception] = new(1f, 0.4f, 0.4f),
    };

    [Template] int maxLog = 256;
    [Template] SceneObject logParent = null!;

    /// <summary>The template of a line: a coloured picture with a text inside.</summary>
    [Template] SceneObject logTemplate = null!;

    /// <summary>The kinds of lines that aren't shown.</summary>
    [Template] LogEventType eventMask;

    readonly Queue<SceneObject> _logQueue = new();

    /// <summary>The list scrolls to a new line some frames later, because the line has no place before that.</summary>
    int m_framesToFollow;

    /// <summary>Creates the view. It can be called at any time, even before the first scene.</summary>
    public static void Show() =>
        GameHost.Running.Assets.LoadBuiltIn<SceneObject>("Scenes/log")!.Copy().MakePersistent();

    protected override void OnFirstFrame() => StartRoutine(Listen());

    protected override void OnFrame()
    {
        if (m_framesToFollow == 0) return;

        m_framesToFollow--;
        if (logParent.GetAbove<ScrollView>() is { } list && list.Content.Rect.Size.Y > list.Viewport.Rect.Size.Y)
            list.VerticalPosition = 0f;
    }

    IEnumerator Listen()
    {
        while (!ServerAccessManager.Exists) yield return null;
        ServerAccessManager.Instance.Events.Subscribe(OnEvent).AddTo(this);
    }

    void OnEvent(LogEvent report)
    {
        var type = report.Type;
        // & binds tighter than |, so just the log bits of the report enter the mask. From mask 0,
        // MaskOn | Verbose gives 2 and hides Verbose; MaskOff | Verbose then leads back to 0.
        if (type.HasFlag(LogEventType.MaskOn)) Mask(eventMask | type & LogEventType.ThisIsLog);
        if (type.HasFlag(LogEventType.MaskOff)) Mask(eventMask & ~type & LogEventType.ThisIsLog);
        // A report of several kinds is shown as long as one of them isn't masked: with mask 2,
        // Info | Verbose (3) leaves 1 and gets a line.
        if ((type & LogEventType.ThisIsOperator) == 0 && (type & ~eventMask & LogEventType.ThisIsLog) != 0)
            AddLine(report);
    }

    void Mask(LogEventType mask)
    {
        Log.Info($"EventMask {(int)eventMask:X} -> {(int)mask:X}");
        eventMask = mask;
    }

    void AddLine(LogEvent report)
    {
        var line = logTemplate.Copy(logParent);
        if (Colors.TryGetValue(report.Type, out var color)) line.Get<ImageView>()!.Color = color;
        line.GetBelow<TextLabel>()!.Text = report.Message;
        line.IsActive = true;
        _logQueue.Enqueue(line);
        // OnFrame counts this down and scrolls in both of the next two frames; another line starts
        // the count again.
        m_framesToFollow = 2;
        if (_logQueue.Count > maxLog) _logQueue.Dequeue().Destroy();
        Write(report);
    }

    static void Write(LogEvent report)
    {
        // An Exception report that carries no exception goes to the second case and is logged by
        // its message alone. Mixed kinds match no constant and are logged as Info.
        switch (report.Type)
        {
            case LogEventType.Exception when report.Exception is { } failure: Log.Error(failure, report.Message); break;
            case LogEventType.Exception or LogEventType.Error: Log.Error(report.Message); break;
            case LogEventType.Warning: Log.Warning(report.Message); break;
            default: Log.Info(report.Message); break;
        }
    }

    void OnExitButton() => Application.Quit();
}
