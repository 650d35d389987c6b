/*
 * Turns three marks on or off, each by its own flag; nothing here stops two from showing, so the
 * caller decides which exclude each other.
 */
namespace kvo.client.flow;

/// <summary>The player's stars in a quest.</summary>
public sealed class cQuestClearStatus : Component
{
    [Template] SceneObject? m_new = null;
    [Template] SceneObject? m_clear = null;
    [Template] SceneObject? m_complete = null;

    public void Setup(bool isNew, bool isClear, bool isComplete)
    {
        Show(m_new, isNew);
        Show(m_clear, isClear);
        Show(m_complete, isComplete);
    }

    static void Show(SceneObject? mark, bool isShown) => mark?.IsActive = isShown;
}
