namespace kvo.client.quest;

/// <summary>
/// The chapters of the main story that the player has reached. After the last story of a chapter, reading continues
/// with the next chapter.
/// </summary>
public sealed class StoryChapterScrollView : Component
{
    [Template] ScrollView m_scrollRect = null!;

    /// <summary>Copied for each chapter.</summary>
    [Template] StoryChapterContent m_storyChapterContent = null!;

    readonly List<StoryChapterContent> m_storyChapterContentList = [];

    /// <summary>Creates the list of chapters once, so that open chapters stay open.</summary>
    public void Setup()
    {
        if (m_storyChapterContentList.Count > 0) return;

        foreach (int chapter in QuestDataBase.Instance.GetQuest(eQuestCategory.StoryNormal)
            .Select(static quest => quest.Chapter).Distinct().Order())
        {
            var row = m_storyChapterContent.Object.Copy(m_scrollRect.Content.Object).Get<StoryChapterContent>()!;
            row.Object.IsActive = true;
            row.Setup(chapter, PlayNextChapterStory);
            m_storyChapterContentList.Add(row);
        }
    }

    void PlayNextChapterStory(StoryChapterContent read) => m_storyChapterContentList
        .ElementAtOrDefault(m_storyChapterContentList.IndexOf(read) + 1)?.PlayStory(0, isNextPlayMode: true);
}
