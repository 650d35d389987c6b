namespace kvo.client.player;

public sealed partial class StoryDataBase
{
    /// <summary>
    /// The scenario of a quest's story and those that follow it. Empty when the quest tells nothing.
    /// </summary>
    public List<string> GetScenarios((string Book, string Scenario) story) =>
        story.Scenario.Length == 0
            ? [] : [story.Scenario, .. GetNextListInMainAndEvent(story.Scenario, story.Book)];

    /// <summary>The scenarios that follow one of a quest, or else of a festival or another character.</summary>
    /// <param name="chapter">The book that contains the story.</param>
    public List<string> GetNextListInMainAndEvent(string scenario, string chapter) =>
        ((StoryData[][])[m_mainStoryDataTable.table, m_eventStoryDataTable.table, m_otherStoryDataTable.table])
            .Select(rows =>
                Array.Find(rows, row => row.chapter_name == chapter && row.scenario_name == scenario) is { } start
                    ? StoryChain.From(start, rows).Stories : [])
            .FirstOrDefault(static chain => chain.Count > 1)?.Skip(1).Select(static story => story.scenario_name)
            .ToList() ?? [];

    /// <summary>A story with everything that follows it.</summary>
    public StoryChain? FindStoryGroup(int storyId, eStoryCategory storyCategory) =>
        FindStory(storyId, storyCategory) is { } start ? StoryChain.From(start, TableOf(storyCategory)) : null;

    StoryData[] TableOf(eStoryCategory category) => category switch
    {
        eStoryCategory.Main => m_mainStoryDataTable.table,
        eStoryCategory.Other => m_otherStoryDataTable.table,
        eStoryCategory.Unit => m_unitStoryDataTable.table,
        _ => [],
    };
}
