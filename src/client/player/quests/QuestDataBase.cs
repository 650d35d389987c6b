using ServerData;

namespace kvo.client.player;

/// <summary>
/// The quest tables with the player's record of each quest. Whoever asks gets quests made anew, the newest first; so
/// ask once for each time that a screen is filled.
/// </summary>
public sealed partial class QuestDataBase : TableSingleton<QuestDataBase>
{
    readonly Dictionary<int, PlayerQuest> m_playerQuestData = [];
    cQuestDataTable m_questDatabase = new();
    cQuestChapterTable m_questChapterTable = new();
    cQuestTrainingDataTable m_questTrainingTable = new();

    /// <summary>Reads the tables and forgets the player: another one may have logged in.</summary>
    public override void Init()
    {
        m_playerQuestData.Clear();
        m_questDatabase = MasterData.Table<cQuestDataTable>(MasterDataTables.FILE_NAME_QUEST_DATA);
        m_questChapterTable = MasterData.Table<cQuestChapterTable>(MasterDataTables.FILE_NAME_QUEST_CHAPTER_DATA);
        m_questTrainingTable =
            MasterData.Table<cQuestTrainingDataTable>(MasterDataTables.FILE_NAME_QUEST_TRAINING_DATA);
    }

    /// <summary>Takes over records of quests. The server tells each of them whole.</summary>
    public void Update(IEnumerable<PlayerQuest> quests)
    {
        foreach (var quest in quests) m_playerQuestData[quest.questId] = quest;
    }

    public PlayerQuest? GetRecord(int questId) => m_playerQuestData.GetValueOrDefault(questId);

    public QuestData GetDataFromId(int key) => new(Find(key), GetRecord(key));

    /// <summary>The quest as it is fought with the menus that the player chose for it.</summary>
    public QuestData GetBattleDataFromId(int key, IEnumerable<int> trainingMenuIds) =>
        new(Find(key), GetRecord(key), trainingMenuIds);

    public IEnumerable<cQuestTrainingData> GetQuestTrainingData(IEnumerable<int> ids) =>
        m_questTrainingTable.GetData(ids);

    cQuestData? Find(int key)
    {
        var row = m_questDatabase.GetData(key);
        if (row == null) Log.Error($"quest data not found {key}");
        return row;
    }

    QuestData View(cQuestData row) => new(row, GetRecord(row.id));
}
