using ServerData;

namespace kvo.client.player;

/// <summary>In training events the player makes a quest harder by himself.</summary>
public sealed partial class QuestData
{
    /// <summary>The quest as it is fought with these menus.</summary>
    public QuestData(cQuestData? row, PlayerQuest? record, IEnumerable<int> trainingMenuIds) : this(row, record)
    {
        cTrainingEventMenuData[] menus = [.. EventDataBase.Instance.GetTrainingData(trainingMenuIds)];
        TrainingEventEntryList =
            [.. QuestDataBase.Instance.GetQuestTrainingData(menus.Select(static menu => menu.training_id))];
        TrainingRank = menus.Sum(static menu => menu.rank);
        IsTrainingEvent = EventDataBase.Instance.IsTrainingEventForChapter(m_row.chapter);
    }

    public bool IsTrainingEvent { get; set; }
    public IReadOnlyList<cQuestTrainingData> TrainingEventEntryList { get; } = [];

    /// <summary>The rank of all chosen menus together.</summary>
    public int TrainingRank { get; set; }

    /// <summary>The highest rank that the player has won with.</summary>
    public int TrainingEventMaxRank => m_record.trainingEventBestRank;
    public IReadOnlyList<int> TrainingEventClearedMenuIds => m_record.trainingEventClearedMenuIds;
}
