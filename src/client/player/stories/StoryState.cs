namespace kvo.client.player;

/// <summary>The stories that the player has unlocked, and those already read.</summary>
public sealed class StoryState
{
    // The stories of each category, in the order in which they were unlocked.
    readonly Dictionary<eStoryCategory, Dictionary<int, Story>> m_categoryTable = [];

    public IEnumerable<Story> AllStories => m_categoryTable.Values.SelectMany(static table => table.Values);

    /// <summary>
    /// Whether a unit or an islander has a story to tell that the player hasn't read. Those of quests were told there.
    /// </summary>
    public bool HasUnreadOfCharacters => AllStories.Any(static story => story is
    {
        IsUnlocked: true, IsAlreadyRead: false,
        Category: eStoryCategory.Unit or eStoryCategory.Costume or eStoryCategory.Other,
    });

    public StoryState Update(StoryState state) => Update(state.AllStories);

    public StoryState Update(IEnumerable<Story> sourceStories)
    {
        foreach (var story in sourceStories.ToArray())
        {
            if (!m_categoryTable.TryGetValue(story.Category, out var table))
                m_categoryTable[story.Category] = table = [];
            table[story.Id] = story;
        }
        return this;
    }

    public Story? Find(eStoryCategory category, int id) =>
        m_categoryTable.GetValueOrDefault(category)?.GetValueOrDefault(id);
    public bool IsUnlocked(eStoryCategory category, int id) => Find(category, id) is { IsUnlocked: true };
    public bool IsAlreadyRead(eStoryCategory category, int id) => Find(category, id) is { IsAlreadyRead: true };
    public IEnumerable<Story> GetUnlockedStories(eStoryCategory category) =>
        AllStories.Where(story => story.Category == category && story.IsUnlocked);

    /// <summary>
    /// The unread stories of all cards that a unit can have. A row may belong to a unit and to a costume.
    /// </summary>
    public IEnumerable<Story> GetUnreadUnitStories(int cardId) => StoryDataBase.Instance.GetUnitCardStory(cardId)
        .SelectMany(row => (Story?[])[Find(eStoryCategory.Unit, row.id), Find(eStoryCategory.Costume, row.id)])
        .OfType<Story>().Where(static story => !story.IsAlreadyRead);
}
