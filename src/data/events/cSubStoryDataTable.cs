namespace kvo.database;

/// <summary>The former festivals that have become permanent.</summary>
public sealed class cSubStoryDataTable : IdTable<cSubStoryData>
{
    public bool HasEvent(int eventId) => Array.Exists(table, story => story.event_id == eventId);
    public bool HasChapter(int chapter) => Array.Exists(table, story => story.chapter == chapter);
}
