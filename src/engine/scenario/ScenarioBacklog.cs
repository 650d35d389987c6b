using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.engine.scenario;

/// <summary>All that was said so far, to be read again. Switching it on shows the last lines.</summary>
public sealed class ScenarioBacklog : Component
{
    [Template] ScrollView m_scroll = null!;

    /// <summary>A line to copy from; its name and its text are children called so.</summary>
    [Template] SceneObject m_line = null!;

    ScenarioEngine? m_engine;
    int m_shown;

    /// <summary>Shows the lines of an engine, which waits meanwhile.</summary>
    public void Open(ScenarioEngine engine)
    {
        m_engine = engine;
        engine.IsPaused = true;
        engine.Config.IsSkip = false;
        Object.IsActive = true;
        for (; m_shown < engine.Lines.Count; m_shown++) Add(engine.Lines[m_shown]);
        GameHost.Running.Layout.RunBelow(Object);
        m_scroll.VerticalPosition = 0f;
    }

    /// <summary>Closes it again.</summary>
    public void Back()
    {
        Object.IsActive = false;
        if (m_engine != null) m_engine.IsPaused = false;
    }

    void Add(ScenarioLine line)
    {
        var made = m_line.Copy(m_scroll.Content.Object);
        made.IsActive = true;
        made.Find<TextLabel>("Name")!.Text = line.Speaker;
        made.Find<TextLabel>("Text")!.Text = line.Text;
    }
}
