using kvo.engine.tweens;

namespace kvo.client.quest;

/// <summary>A chapter that unfolds to the stories of its quests.</summary>
public sealed class StoryChapterContent : Component
{
    const float FoldTime = 0.2f;

    [Template] TextLabel m_titleText = null!;
    [Template] SceneObject m_sign = null!;

    /// <summary>Holds the stories. Its height changes while the chapter unfolds.</summary>
    [Template] SceneObject m_storyNode = null!;
    [Template] FadeGroup m_storyNodeCanvasGroup = null!;

    /// <summary>Shown while no quest of the chapter has been won.</summary>
    [Template] SceneObject m_empty = null!;

    /// <summary>Copied for each story.</summary>
    [Template] StoryMainContent m_storyMainContent = null!;

    readonly List<StoryMainContent> m_storyMainContentList = [];
    Action<StoryChapterContent> m_onRead = static _ => { };
    bool m_isOpen;

    /// <param name="onRead">Called after the last story of the chapter.</param>
    public void Setup(int chapterId, Action<StoryChapterContent> onRead)
    {
        m_onRead = onRead;
        m_titleText.Text = QuestDataBase.Instance.GetQuestChapterData(chapterId)?.title ?? "";
        foreach (var (quest, stories) in StoryDataBase.Instance
            .GetMainQuestChapterStoryFamily(eQuestCategory.StoryNormal, chapterId)
            .OrderBy(static entry => entry.Key))
        {
            var row = m_storyMainContent.Object.Copy(m_storyNode).Get<StoryMainContent>()!;
            row.Object.IsActive = true;
            row.Setup(quest, stories, PlayNextStory);
            m_storyMainContentList.Add(row);
        }
        m_empty.IsActive = m_storyMainContentList.Count == 0;
        Fold(0f);
    }

    public void OnAnimation()
    {
        m_isOpen = !m_isOpen;
        m_storyNodeCanvasGroup.TakesTouches = m_isOpen;
        Tween.Start(this, m_storyNode.IsActive ? m_storyNode.Place.LocalScale.Y : 0f, m_isOpen ? 1f : 0f, FoldTime,
            Unfold, ease: Ease.OutCubic, clock: AnimationClock.Unscaled);
    }

    public void PlayStory(int contentIndex, bool isNextPlayMode) =>
        m_storyMainContentList.ElementAtOrDefault(contentIndex)?.PlayStory(isNextPlayMode);

    void PlayNextStory(StoryMainContent read)
    {
        int next = m_storyMainContentList.IndexOf(read) + 1;
        if (next < m_storyMainContentList.Count) PlayStory(next, isNextPlayMode: true);
        else m_onRead(this);
    }

    /// <summary>The last chapters would unfold below the list, so it follows them as long as the title stays.</summary>
    void Unfold(float share)
    {
        Fold(share);
        if (!m_isOpen || Object.GetAbove<ScrollView>() is not { } list) return;

        list.Reveal(Place);
        list.Reveal(m_titleText.Place);
    }

    /// <param name="share">How far the chapter is unfolded, from 0 to 1.</param>
    void Fold(float share)
    {
        m_storyNode.IsActive = share > 0f;
        m_storyNode.Place.LocalScale = new Vector3(1f, share, 1f);
        m_sign.Place.LocalAngles = new Vector3(0f, 0f, 90f - 180f * share);
    }
}
