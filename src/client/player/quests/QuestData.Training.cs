using ServerData;

namespace kvo.client.player;

/// <summary>Training events: the player can make a quest harder.</summary>
public sealed partial class QuestData
{
    /// <summary>The quest as it is fought with these training menus.</summary>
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

    /// <summary>The highest rank that the player has beaten.</summary>
    public int TrainingEventMaxRank => m_record.trainingEventBestRank;
    public IReadOnlyList<int> TrainingEventClearedMenuIds => m_record.trainingEventClearedMenuIds;
}
