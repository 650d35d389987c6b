using kvo.engine.scenario;

namespace kvo.client.quest;

/// <summary>A window above a story. The story waits while the window is open.</summary>
public abstract class StoryWindowBase : Component
{
    [Template] ScenarioEngine m_engine = null!;

    protected ScenarioEngine Engine => m_engine;

    public virtual void Back()
    {
        if (!Object.IsActive) return;

        Object.IsActive = false;
        m_engine.IsPaused = false;
    }

    protected void Show()
    {
        m_engine.IsPaused = true;
        m_engine.Config.IsSkip = false;
        Object.IsActive = true;
        PointerSystem.Current.LastClick.NoticePage();
    }
}
