namespace kvo.client.player;

/// <summary>Stories that follow each other, in order.</summary>
public sealed class StoryChain
{
    readonly List<StoryData> m_stories;

    StoryChain(List<StoryData> stories) => m_stories = stories;

    public IReadOnlyList<StoryData> Stories => m_stories;
    public StoryData Head => m_stories[0];

    /// <summary>The next story; null after the last one, and for a story of another chain.</summary>
    public StoryData? FindNextStory(StoryData story) =>
        m_stories.IndexOf(story) is var index and >= 0 ? m_stories.ElementAtOrDefault(index + 1) : null;

    /// <summary>
    /// The chain before the first story that may not be shown. The first story of the chain always stays.
    /// </summary>
    public StoryChain UntilRestricted() =>
        new(Head.restricted ? [Head] : [.. m_stories.TakeWhile(static story => !story.restricted)]);

    /// <summary>The chain from a story on. A row that doesn't exist ends it.</summary>
    public static StoryChain From(StoryData start, IReadOnlyCollection<StoryData> rows)
    {
        List<StoryData> stories = [start];
        while (stories[^1].next_id != 0 && rows.FirstOrDefault(row => row.id == stories[^1].next_id) is { } next
            && !stories.Contains(next))
            stories.Add(next);
        return new StoryChain(stories);
    }

    /// <summary>All chains that end with one of these rows, in the order of their ends.</summary>
    public static List<StoryChain> AllOf(IReadOnlyCollection<StoryData> rows) =>
        [.. rows.Where(static row => row.next_id == 0).Select(end =>
    {
        List<StoryData> stories = [end];
        while (rows.FirstOrDefault(row => row.next_id == stories[0].id) is { } before) stories.Insert(0, before);
        return new StoryChain(stories);
    })];
}
