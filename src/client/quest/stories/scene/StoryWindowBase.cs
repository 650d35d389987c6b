using kvo.engine.scenario;
using kvo.engine.text;

namespace kvo.client.quest;

/// <summary>A window with a list of places in stories. The present story waits while it is open.</summary>
public abstract class StoryWindowBase : Component
{
    [Template] ScenarioEngine m_engine = null!;
    [Template] ScrollView m_scroll = null!;

    /// <summary>An entry to copy from.</summary>
    [Template] Button m_entry = null!;

    readonly List<SceneObject> m_shown = [];

    protected ScenarioEngine Engine => m_engine;

    public void Back()
    {
        if (!Object.IsActive) return;

        Object.IsActive = false;
        m_engine.IsPaused = false;
    }

    protected void Show(IEnumerable<(string Text, Action Choose)> entries)
    {
        m_engine.IsPaused = true;
        m_engine.Config.IsSkip = false;
        foreach (var entry in m_shown) entry.Destroy();
        m_shown.Clear();
        foreach (var (text, choose) in entries)
        {
            var made = m_entry.Object.Copy(m_scroll.Content.Object);
            made.IsActive = true;
            made.Find<TextLabel>("Label")!.Text = text;
            made.Get<Button>()!.Click.Add(choose);
            m_shown.Add(made);
        }
        Object.IsActive = true;
    }
}
