/*
 * Gives the story screens one shared place for the main, event, other and unit stories. The
 * properties start with newly made tables, which Init replaces by those from MasterData.
 */
namespace kvo.client.quest;

/// <summary>The story tables. Their queries come with the story screens.</summary>
public sealed class StoryDataBase : Singleton<StoryDataBase>
{
    /// <summary>The same numbers as on the wire.</summary>
    public enum StoryCategory { None = 0, Main = 1, Event = 2, Other = 3, Unit = 4, Costume = 5 }

    public MainStoryDataTable MainStories { get; private set; } = new();
    public StoryDataTable EventStories { get; private set; } = new();
    public OtherStoryDataTable OtherStories { get; private set; } = new();
    public UnitStoryDataTable UnitStories { get; private set; } = new();

    /// <summary>
    /// Replaces the table objects instead of filling them, so a reference taken before this call
    /// still points to the former table.
    /// </summary>
    public void Init()
    {
        MainStories = MasterData.Table<MainStoryDataTable>(MasterDataTables.FILE_NAME_STORY_DATA_MAIN);
        EventStories = MasterData.Table<StoryDataTable>(MasterDataTables.FILE_NAME_STORY_DATA_EVENT);
        OtherStories = MasterData.Table<OtherStoryDataTable>(MasterDataTables.FILE_NAME_STORY_DATA_OTHER);
        UnitStories = MasterData.Table<UnitStoryDataTable>(MasterDataTables.FILE_NAME_STORY_DATA_UNIT);
    }
}
