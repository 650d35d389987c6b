using ServerData;

namespace kvo.client.player;

/// <summary>
/// All quests with the player's results. Each call creates new objects with the newest first, so call it only once
/// when a screen is filled.
/// </summary>
public sealed partial class QuestDataBase : TableSingleton<QuestDataBase>
{
    readonly Dictionary<int, PlayerQuest> m_playerQuestData = [];
    cQuestDataTable m_questDatabase = new();
    cQuestChapterTable m_questChapterTable = new();
    cQuestTrainingDataTable m_questTrainingTable = new();

    /// <summary>
    /// Reads the tables, and clears the player's results, because another player may have logged in.
    /// </summary>
    public override void Init()
    {
        m_playerQuestData.Clear();
        m_questDatabase = MasterData.Table<cQuestDataTable>(MasterDataTables.FILE_NAME_QUEST_DATA);
        m_questChapterTable = MasterData.Table<cQuestChapterTable>(MasterDataTables.FILE_NAME_QUEST_CHAPTER_DATA);
        m_questTrainingTable =
            MasterData.Table<cQuestTrainingDataTable>(MasterDataTables.FILE_NAME_QUEST_TRAINING_DATA);
    }

    /// <summary>Applies newer results. Each of them is complete.</summary>
    public void Update(IEnumerable<PlayerQuest> quests)
    {
        foreach (var quest in quests) m_playerQuestData[quest.questId] = quest;
    }

    public PlayerQuest? GetRecord(int questId) => m_playerQuestData.GetValueOrDefault(questId);

    public QuestData GetDataFromId(int key) => new(Find(key), GetRecord(key));

    /// <summary>The quest as it is fought with the training menus that the player has chosen for it.</summary>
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
