/*
 * Serves as a page that missions name in category_collective, where 0 means none; Index is the
 * inherited id.
 */
namespace kvo.database;

/// <summary>A page of an event's missions.</summary>
public sealed class cMissionCategoryCollectiveData : DataRow
{
    public string title = "";
    public int sort_priority;
    public int event_id;

    public int Index => id;
    public string Title => title;
    public int SortPriority => sort_priority;
}
