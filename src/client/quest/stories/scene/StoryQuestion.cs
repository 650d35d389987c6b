namespace kvo.client.quest;

/// <summary>Asks before the reader leaves a story for another one.</summary>
public sealed class StoryQuestion : StoryWindowBase
{
    [Template] TextLabel m_text = null!;

    Action m_decide = static () => { };

    /// <param name="scene">The scene to which the way would lead.</param>
    public void Open(string scene, Action decide)
    {
        m_decide = decide;
        m_text.Text = "";
        StoryGallery.LoadScenes(scenes =>
            m_text.Text = cMessageExpand.GetText(
                eMessage.STORY_LEAVE_QUESTION, scenes.GetScenario(scene)?.m_label ?? scene));
        Show();
    }

    public void OnDecide()
    {
        Back();
        m_decide();
    }
}
