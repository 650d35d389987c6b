/*
 * Shows one row of the story list and passes its taps on. The list calls Setup first, and a lock
 * rule may call Lock afterwards. The same button serves both states: IsLocked decides whether a
 * tap plays the story or runs the action given to Lock.
 */
namespace kvo.client.quest;

/// <summary>A story with its sequels, and the reward for reading it the first time.</summary>
public sealed class StoryScrollViewContentBase : Component
{
    [Template] TextLabel m_titleText = null!;
    [Template] cIconBase m_itemIcon = null!;

    /// <summary>Lies over a story that can't be read yet.</summary>
    [Template] SceneObject m_lockRoot = null!;
    [Template] SceneObject m_readButton = null!;
    [Template] SceneObject m_labels = null!;
    [Template] SceneObject m_ItemGetImage = null!;
    [Template] SceneObject m_CostumeStoryLabelImage = null!;

    Action m_lockedPlayAction = static () => { };

    public bool IsLocked { get; private set; }
    public StoryChain Story { get; private set; } = null!;
    public Action<StoryScrollViewContentBase> StoryPlayAction { get; set; } = static _ => { };

    public void Setup(StoryChain story)
    {
        Story = story;
        // Only the first reward with a count above zero is shown; without one the icon is hidden.
        var reward = story.Head.rewardtable.Rewards.FirstOrDefault(static reward => reward.Count > 0);
        m_titleText.Text = story.Head.GetTitle();
        m_itemIcon.Object.IsActive = reward != null;
        if (reward != null && cWalletManager.Instance.CreateIconData(reward.Category, reward.Name) is { } icon)
            m_itemIcon.Setup(icon);
        // The mark needs both a reward and a story that was read, so a read story without a reward
        // has none.
        m_ItemGetImage.IsActive = reward != null && UserData.Instance.StoryState
            .IsAlreadyRead((eStoryCategory)story.Head.story_category, story.Head.id);
        m_CostumeStoryLabelImage.IsActive = story.Head.story_category == (int)eStoryCategory.Costume;
        m_labels.IsActive = m_ItemGetImage.IsActive || m_CostumeStoryLabelImage.IsActive;
        // A row starts out readable, so calling Setup after Lock would undo the lock.
        Unlock();
    }

    public void OnPlayButton()
    {
        if (IsLocked) m_lockedPlayAction();
        else StoryPlayAction(this);
    }

    /// <param name="onTap">Called by a tap, to tell why the story can't be read.</param>
    public void Lock(Action onTap)
    {
        m_lockedPlayAction = onTap;
        Show(isLocked: true);
    }

    public void Unlock() => Show(isLocked: false);

    void Show(bool isLocked)
    {
        // The flag, the cover and the read button change only here, which keeps them in step.
        IsLocked = m_lockRoot.IsActive = isLocked;
        m_readButton.IsActive = !isLocked;
    }
}
