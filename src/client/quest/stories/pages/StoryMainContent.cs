namespace kvo.client.quest;

/// <summary>The stories of a quest, from before its battle to after it.</summary>
public sealed class StoryMainContent : Component
{
    [Template] TextLabel m_titleText = null!;

    IReadOnlyList<StoryChain> m_storyes = [];
    Action<StoryMainContent> m_onRead = static _ => { };

    public void Setup(int questId, IReadOnlyList<StoryChain> storyes, Action<StoryMainContent> onRead)
    {
        (m_storyes, m_onRead) = (storyes, onRead);
        m_titleText.Text = QuestDataBase.Instance.GetDataFromId(questId).Name;
    }

    public void OnPlayStory() => PlayStory(isNextPlayMode: false);

    /// <param name="isNextPlayMode">Whether another story was read just before.</param>
    public void PlayStory(bool isNextPlayMode) =>
        StoryDataBase.PlayStory(m_titleText.Text, isNextPlayMode, m_storyes[0].Head, m_storyes, _ =>
        {
            if (!AdvScene.IsMissed) m_onRead(this);
        });
}
