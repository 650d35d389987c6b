namespace kvo.client.player;

public sealed partial class QuestDataBase
{
    /// <summary>All chapters of a category, in the order in which screens show them.</summary>
    public IEnumerable<cQuestChapterBaseData> GetQuestChapterData() =>
        m_questChapterTable.table.OrderBy(static row => row.sort_priority).ThenBy(static row => row.id);

    public cQuestChapterBaseData? GetQuestChapterData(int chapterId) => m_questChapterTable.GetData(chapterId);

    /// <summary>The chapters of these quests. Chapter 0 doesn't count.</summary>
    public IEnumerable<cQuestChapterBaseData> GetQuestChapterData(IEnumerable<QuestData> quests) =>
        GetCategoryQuestChapterData(
            [.. quests.Select(static quest => quest.Chapter).Where(static chapter => chapter != 0)]);

    public IEnumerable<cQuestChapterBaseData> GetCategoryQuestChapterData(IReadOnlyCollection<int> chapterIds) =>
        GetQuestChapterData().Where(row => chapterIds.Contains(row.id));

    /// <summary>The chapters with a quest that the player can enter now.</summary>
    public IEnumerable<cQuestChapterBaseData> GetCategoryQuestChapterData(eQuestCategory category)
    {
        HashSet<int> open = [.. GetQuest(category).Select(static quest => quest.Chapter)];
        return GetQuestChapterData().Where(row => row.quest_category == (int)category && open.Contains(row.id));
    }
}
