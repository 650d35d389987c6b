namespace kvo.client.player;

/// <summary>The stories that can be read. Beside this file: whose they are, and how they follow each other.</summary>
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
        m_unitStoryDataTable =
            new() { table = WithoutRestrictedCostumes(
            MasterData.Table<UnitStoryDataTable>(MasterDataTables.FILE_NAME_STORY_DATA_UNIT).table) };
    }

    /// <summary>
    /// Finds a story by its number. Costumes have no category of their own here: their stories are among the units'.
    /// </summary>
    public StoryData? FindStory(int storyId, eStoryCategory category) => category switch
    {
        eStoryCategory.Main => m_mainStoryDataTable.GetData(storyId),
        eStoryCategory.Other => m_otherStoryDataTable.GetData(storyId),
        eStoryCategory.Unit => m_unitStoryDataTable.GetData(storyId),
        _ => null,
    };

    public StoryData? GetEventStory(int id) => m_eventStoryDataTable.GetData(id);

    /// <summary>
    /// Whether a scenario isn't for everybody to see. Of each table the first row of that scenario decides.
    /// </summary>
    public bool IsRestrictedContents(string scenarioName)
    {
        return IsRestricted(m_mainStoryDataTable.table) || IsRestricted(m_eventStoryDataTable.table)
            || IsRestricted(m_otherStoryDataTable.table) || IsRestricted(m_unitStoryDataTable.table);

        bool IsRestricted(StoryData[] rows) =>
            Array.Find(rows, row => row.scenario_name == scenarioName) is { restricted: true };
    }

    /// <summary>Leaves out the stories that need a costume that nobody may see, with all that follow them.</summary>
    static UnitStoryData[] WithoutRestrictedCostumes(UnitStoryData[] rows)
    {
        var kept = rows.ToList();
        var gone = new Queue<int>();
        foreach (var row in rows)
        {
            // A story without a successor does no harm: its item can't be had.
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
