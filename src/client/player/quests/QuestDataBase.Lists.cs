namespace kvo.client.player;

public sealed partial class QuestDataBase
{
    public const int MostStars = 3;

    /// <param name="unlockedOnly">Only those that the player can enter now.</param>
    public IEnumerable<cQuestData> GetTargetCategoryQuestBaseData(bool unlockedOnly) => m_questDatabase.table
        .Where(quest => !unlockedOnly || (quest.IsUnlocked(GetRecord(quest.id)) && quest.IsWithinTerm))
        .OrderByDescending(static quest => quest.id);

    /// <summary>Those that the player can enter now.</summary>
    public IEnumerable<QuestData> GetAllUnlockedQuests() =>
        GetTargetCategoryQuestBaseData(unlockedOnly: true).Select(View);

    public IEnumerable<QuestData> GetQuest(eQuestCategory category, Func<cQuestData, bool>? judgeFunc = null) =>
        GetTargetCategoryQuestBaseData(unlockedOnly: true)
        .Where(quest => quest.category == (int)category && judgeFunc?.Invoke(quest) != false).Select(View);

    public IEnumerable<QuestData> GetQuestFromChapter(eQuestCategory category, int chapter) =>
        GetQuest(category, quest => quest.Chapter == chapter);

    /// <summary>Open today, also to players who have to win others first.</summary>
    public IEnumerable<cQuestData> GetAllReleasedQuestBaseData() => m_questDatabase.table
        .Where(static quest => quest.IsReleased && quest.IsWithinTerm).OrderByDescending(static quest => quest.id);

    public IEnumerable<QuestData> GetAllReleasedQuests() => GetAllReleasedQuestBaseData().Select(View);

    /// <summary>Null for a chapter of which nothing is open today.</summary>
    public List<QuestData>? GetDataListByChapter(int chapter) =>
        GetAllReleasedQuestBaseData().Where(quest => quest.Chapter == chapter).Select(View)
            .ToList() is { Count: > 0 } quests ? quests : null;

    /// <summary>Those that a win in this quest opens.</summary>
    public IEnumerable<QuestData> GetNeedQuests(int questId, eQuestCategory category) =>
        (category == eQuestCategory.None ? GetAllUnlockedQuests() : GetQuest(category))
            .Where(quest => quest.IsNeedQuestId(questId));

    /// <summary>Of all stars that there are, the player's in percent.</summary>
    public int GetAchievementRate(eQuestCategory category, Func<cQuestData, bool> callBack)
    {
        HashSet<int> targets = [.. GetAllReleasedQuestBaseData().Where(callBack).Select(static quest => quest.id)];
        return targets.Count == 0 ? 0 : GetQuest(category, quest => targets.Contains(quest.id))
            .Sum(static quest => quest.Rank) * 100 / (targets.Count * MostStars);
    }

    public int GetAchievementRateChapterNormal(eQuestCategory category, int chapter) =>
        GetAchievementRate(category, quest => quest.category == (int)category && quest.Chapter == chapter);

    public static bool CanSkipQuestCategory(eQuestCategory category) =>
        category is not (
            eQuestCategory.None or eQuestCategory.StoryHard or eQuestCategory.BossChallenge or eQuestCategory.SpecialChallenge);
}
