namespace kvo.client.player;

public sealed partial class QuestDataBase
{
    /// <param name="unlockedOnly">Whether only quests are included that the player can enter now.</param>
    public IEnumerable<cQuestData> GetTargetCategoryQuestBaseData(bool unlockedOnly) => m_questDatabase.table
        .Where(quest => !unlockedOnly || (quest.IsUnlocked(GetRecord(quest.id)) && quest.IsWithinTerm))
        .OrderByDescending(static quest => quest.id);

    /// <summary>All quests that the player can enter now.</summary>
    public IEnumerable<QuestData> GetAllUnlockedQuests() =>
        GetTargetCategoryQuestBaseData(unlockedOnly: true).Select(View);

    public IEnumerable<QuestData> GetQuest(eQuestCategory category, Func<cQuestData, bool>? judgeFunc = null) =>
        GetTargetCategoryQuestBaseData(unlockedOnly: true)
            .Where(quest => quest.category == (int)category && judgeFunc?.Invoke(quest) != false).Select(View);

    public IEnumerable<QuestData> GetQuestFromChapter(eQuestCategory category, int chapter) =>
        GetQuest(category, quest => quest.Chapter == chapter);

    /// <summary>
    /// The quests that the list of a chapter shows: those that the player can enter, and those for which only the rank
    /// is too low.
    /// </summary>
    /// <param name="chapter">Null for a list of all chapters.</param>
    public IEnumerable<QuestData> GetListedQuests(eQuestCategory category, int? chapter) => m_questDatabase.table
        .Where(quest => quest.category == (int)category && (chapter ?? quest.Chapter) == quest.Chapter
            && quest.IsWithinTerm && quest.IsUnlockedButForRank(GetRecord(quest.id)))
        .OrderByDescending(static quest => quest.id).Select(View);

    /// <summary>All quests that are open today, including those that need other victories first.</summary>
    public IEnumerable<cQuestData> GetAllReleasedQuestBaseData() => m_questDatabase.table
        .Where(static quest => quest.IsReleased && quest.IsWithinTerm).OrderByDescending(static quest => quest.id);

    public IEnumerable<QuestData> GetAllReleasedQuests() => GetAllReleasedQuestBaseData().Select(View);

    /// <summary>The quests of a chapter; null when none of them is open today.</summary>
    public List<QuestData>? GetDataListByChapter(int chapter) =>
        GetAllReleasedQuestBaseData().Where(quest => quest.Chapter == chapter).Select(View)
            .ToList() is { Count: > 0 } quests ? quests : null;

    /// <summary>
    /// The stars that the player has won in a chapter. They also count while their quest is closed, or when it can't be
    /// tried any more.
    /// </summary>
    public int CountStars(int chapter) => m_questDatabase.table.Where(quest => quest.Chapter == chapter)
        .Sum(quest => GetRecord(quest.id)?.rank ?? 0);

    /// <summary>The quests that are unlocked by a victory in this one.</summary>
    public IEnumerable<QuestData> GetNeedQuests(int questId, eQuestCategory category) =>
        (category == eQuestCategory.None ? GetAllUnlockedQuests() : GetQuest(category))
            .Where(quest => quest.IsNeedQuestId(questId));

    /// <summary>The first quest that a victory in this one has opened; 0 when there is none.</summary>
    public int FindOpenedBy(QuestData quest) =>
        GetNeedQuests(quest.Id, quest.Category).Select(static next => next.Id).DefaultIfEmpty().Min();

    /// <summary>The quest whose victory unlocks the first quest of a category; 0 when there is none.</summary>
    public int FindOpener(eQuestCategory category) =>
        Math.Max(0, GetTargetCategoryQuestBaseData(unlockedOnly: false)
            .LastOrDefault(quest => quest.category == (int)category)?.needQuestIndex ?? 0);

    /// <summary>How many of all stars the player has won, in percent.</summary>
    public int GetAchievementRate(eQuestCategory category, Func<cQuestData, bool> callBack)
    {
        HashSet<int> targets = [.. GetAllReleasedQuestBaseData().Where(callBack).Select(static quest => quest.id)];
        return targets.Count == 0 ? 0 : GetQuest(category, quest => targets.Contains(quest.id))
            .Sum(static quest => quest.Rank) * 100 / (targets.Count * cQuestData.MostStars);
    }

    public int GetAchievementRateChapterNormal(eQuestCategory category, int chapter) =>
        GetAchievementRate(category, quest => quest.category == (int)category && quest.Chapter == chapter);

    public static bool CanSkipQuestCategory(eQuestCategory category) =>
        category is not (
            eQuestCategory.None or eQuestCategory.StoryHard or eQuestCategory.BossChallenge
            or eQuestCategory.SpecialChallenge);
}
