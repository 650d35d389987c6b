using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.engine.scenario;

/// <summary>Everything that was said so far, to read it again. Enabling it shows the last lines.</summary>
public sealed class ScenarioBacklog : Component
{
    [Template] ScrollView m_scroll = null!;

    /// <summary>Copied for each line. The name and the text are children called so.</summary>
    [Template] SceneObject m_line = null!;

    readonly List<SceneObject> m_shown = [];
    ScenarioEngine? m_engine;
    IReadOnlyList<ScenarioLine>? m_lines;

    /// <summary>Shows the lines of an engine, which waits meanwhile.</summary>
    public void Open(ScenarioEngine engine)
    {
        m_engine = engine;
        engine.IsPaused = true;
        engine.Config.IsSkip = false;
        Object.IsActive = true;
        if (m_lines != engine.Lines)
        {
            foreach (var line in m_shown) line.Destroy();
            m_shown.Clear();
            m_lines = engine.Lines;
        }
        while (m_shown.Count < m_lines.Count) Add(m_lines[m_shown.Count]);
        GameHost.Running.Layout.RunBelow(Object);
        m_scroll.VerticalPosition = 0f;
    }

    /// <summary>Closes it again.</summary>
    public void Back()
    {
        Object.IsActive = false;
        m_engine?.IsPaused = false;
    }

    void Add(ScenarioLine line)
    {
        var made = m_line.Copy(m_scroll.Content.Object);
        made.IsActive = true;
        made.Find<TextLabel>("Name")!.Text = line.Speaker;
        made.Find<TextLabel>("Text")!.Text = line.Text;
        m_shown.Add(made);
    }
}
