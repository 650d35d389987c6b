namespace kvo.client.quest;

/// <summary>
/// The stories of one unit or islander. After each story the next one is offered.
/// <para><c>.Locks.cs</c> tells why a story can't be read yet, and leads to what opens it.</para>
/// </summary>
public sealed partial class StoryScrollView : Component
{
    const int ManyStories = 3;

    /// <summary>Copied for each story.</summary>
    [Template] StoryScrollViewContentBase m_storyScrollViewContent = null!;
    [Template] ScrollView m_scrollRect = null!;
    [Template] float m_minViewSize = 195f;

    /// <summary>The height of the list when there are three stories or more.</summary>
    [Template] float m_maxViewSize = 287f;

    readonly List<StoryScrollViewContentBase> m_storyContent = [];

    /// <summary>Shows the whole page again, after something was read or may have been unlocked.</summary>
    public Action ReSetupAction { get; set; } = static () => { };

    /// <summary>Called for each story of the list.</summary>
    public Action<StoryScrollViewContentBase>? CreateStoryContentAction { get; set; }

    public void CreateStoryContent(IEnumerable<StoryChain> stories)
    {
        foreach (var old in m_storyContent) old.Object.Destroy();
        m_storyContent.Clear();
        m_toldScenarios = null;
        foreach (var story in stories.Where(static story => story.Head.always || UserData.Instance.StoryState
            .IsUnlocked((eStoryCategory)story.Head.story_category, story.Head.id)))
        {
            var row = m_storyScrollViewContent.Object.Copy(m_scrollRect.Content.Object)
                .Get<StoryScrollViewContentBase>()!;
            row.Object.IsActive = true;
            row.Setup(story);
            row.StoryPlayAction = StoryPlayAction;
            CreateStoryContentAction?.Invoke(row);
            m_storyContent.Add(row);
        }
        Place.Size = Place.Size with { Y = m_storyContent.Count < ManyStories ? m_minViewSize : m_maxViewSize };
        m_scrollRect.VerticalPosition = 1f;
    }

    void StoryPlayAction(StoryScrollViewContentBase row) =>
        StoryDataBase.PlayStory(row.Story.Head, [row.Story], _ => OfferNext(row.Story.Head));

    void OfferNext(StoryData read)
    {
        if (!IsAlive) return;

        ReSetupAction();
        int index = m_storyContent.FindIndex(row => row.Story.Head == read);
        if (AdvScene.IsMissed || index < 0
            || m_storyContent.ElementAtOrDefault(index + 1) is not { IsLocked: false } next)
            return;

        WindowMessagePopupManager.OpenNextStoryEpisodePlay(
            CanvasOrder.AboveMain, () => StoryPlayAction(next), cancel: null);
    }
}
