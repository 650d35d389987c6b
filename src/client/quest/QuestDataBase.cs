/*
 * Joins three quest tables, which Init replaces from the master data, with the player's records by
 * quest id, which Update fills. GetAllUnlockedQuests passes each quest's record to its unlock
 * check.
 */
using ServerData;

namespace kvo.client.quest;

/// <summary>The quest tables with the player's record of each quest.</summary>
public sealed partial class QuestDataBase : Singleton<QuestDataBase>
{
    readonly Dictionary<int, PlayerQuest> m_playerQuestData = [];
    cQuestDataTable m_questDatabase = new();
    cQuestChapterTable m_questChapterTable = new();
    cQuestTrainingDataTable m_questTrainingTable = new();

    public cQuestDataTable Quests => m_questDatabase;
    public cQuestChapterTable Chapters => m_questChapterTable;
    public cQuestTrainingDataTable Trainings => m_questTrainingTable;

    public void Init()
    {
        m_questDatabase = MasterData.Table<cQuestDataTable>(MasterDataTables.FILE_NAME_QUEST_DATA);
        m_questChapterTable = MasterData.Table<cQuestChapterTable>(MasterDataTables.FILE_NAME_QUEST_CHAPTER_DATA);
        m_questTrainingTable = MasterData.Table<cQuestTrainingDataTable>(MasterDataTables.FILE_NAME_QUEST_TRAINING_DATA);
    }

    public void Update(IEnumerable<PlayerQuest> quests)
    {
        // Replaces the record of the same quest and keeps those not mentioned, so a partial list
        // is enough.
        foreach (var quest in quests) m_playerQuestData[quest.questId] = quest;
    }

    /// <summary>
    /// Null for a quest without a record.
    /// </summary>
    public PlayerQuest? GetRecord(int questId) => m_playerQuestData.GetValueOrDefault(questId);

    /// <summary>
    /// Forgets only the records; the tables stay loaded.
    /// </summary>
    protected override void ActClear() => m_playerQuestData.Clear();
}
