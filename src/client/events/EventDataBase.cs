/*
 * Keeps three master tables about events in memory and answers lookups on them. Before Init has
 * run, the properties hold newly created tables instead of the loaded data, so Init has to come
 * before any lookup whose answer matters.
 */
namespace kvo.client.events;

/// <summary>The events, the side stories that stay open, and the menus of training events.</summary>
public sealed class EventDataBase : Singleton<EventDataBase>
{
    public cEventDataTable Events { get; private set; } = new();
    public cSubStoryDataTable SubStories { get; private set; } = new();
    public cTrainingEventMenuDataTable TrainingMenus { get; private set; } = new();

    public void Init()
    {
        Events = MasterData.Table<cEventDataTable>(MasterDataTables.FILE_NAME_EVENT_LIST_DATA);
        SubStories = MasterData.Table<cSubStoryDataTable>(MasterDataTables.FILE_NAME_SUB_STORY_DATA);
        TrainingMenus = MasterData.Table<cTrainingEventMenuDataTable>(MasterDataTables.FILE_NAME_TRAINING_MENU_DATA);
    }

    public cEventData? FindEventData(Predicate<cEventData> match) => Array.Find(Events.table, match);

    /// <summary>
    /// An event is permanent if at least one side story row names its id; the event table isn't
    /// consulted.
    /// </summary>
    public bool IsPermanent(int eventId) => Array.Exists(SubStories.table, story => story.event_id == eventId);
    public bool IsPermanentChapter(int chapter) => Array.Exists(SubStories.table, story => story.chapter == chapter);
}
