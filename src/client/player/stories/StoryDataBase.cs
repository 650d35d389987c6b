namespace kvo.client.player;

/// <summary>The stories that can be read. The other files of this class find their owners and their order.</summary>
public sealed partial class StoryDataBase : TableSingleton<StoryDataBase>
{
    MainStoryDataTable m_mainStoryDataTable = new();
    StoryDataTable m_eventStoryDataTable = new();
    OtherStoryDataTable m_otherStoryDataTable = new();
    UnitStoryDataTable m_unitStoryDataTable = new();

    public override void Init()
    {
        m_mainStoryDataTable = MasterData.Table<MainStoryDataTable>(MasterDataTables.FILE_NAME_STORY_DATA_MAIN);
        m_eventStoryDataTable = MasterData.Table<StoryDataTable>(MasterDataTables.FILE_NAME_STORY_DATA_EVENT);
        m_otherStoryDataTable = MasterData.Table<OtherStoryDataTable>(MasterDataTables.FILE_NAME_STORY_DATA_OTHER);
        var unitStories = MasterData.Table<UnitStoryDataTable>(MasterDataTables.FILE_NAME_STORY_DATA_UNIT).table;
        m_unitStoryDataTable = new() { table = WithoutRestrictedCostumes(unitStories) };
    }

    /// <summary>Finds a story by its number. The stories of costumes are among those of units.</summary>
    public StoryData? FindStory(int storyId, eStoryCategory category) => category switch
    {
        eStoryCategory.Main => m_mainStoryDataTable.GetData(storyId),
        eStoryCategory.Other => m_otherStoryDataTable.GetData(storyId),
        eStoryCategory.Unit => m_unitStoryDataTable.GetData(storyId),
        _ => null,
    };

    public StoryData? GetEventStory(int id) => m_eventStoryDataTable.GetData(id);

    /// <summary>
    /// Whether a scenario may not be shown. In each table, the first row with that scenario decides.
    /// </summary>
    public bool IsRestrictedContents(string scenarioName)
    {
        return IsRestricted(m_mainStoryDataTable.table) || IsRestricted(m_eventStoryDataTable.table)
            || IsRestricted(m_otherStoryDataTable.table) || IsRestricted(m_unitStoryDataTable.table);

        bool IsRestricted(StoryData[] rows) =>
            Array.Find(rows, row => row.scenario_name == scenarioName) is { restricted: true };
    }

    /// <summary>Leaves out stories that need a costume which may not be shown, and all that follow them.</summary>
    static UnitStoryData[] WithoutRestrictedCostumes(UnitStoryData[] rows)
    {
        var kept = rows.ToList();
        var gone = new Queue<int>();
        foreach (var row in rows)
        {
            // The last story of a chain can stay, because its costume can't be obtained.
            if (row.next_id < 1 || !RestrictedCostumeChecker.IsRestrictedCostumeItemName(row.requireItemName)) continue;

            kept.Remove(row);
            gone.Enqueue(row.next_id);
        }
        while (gone.TryDequeue(out int id))
        {
            if (kept.Find(row => row.id == id) is not { } next) continue;

            kept.Remove(next);
            if (next.next_id > 0) gone.Enqueue(next.next_id);
        }
        return [.. kept];
    }
}
