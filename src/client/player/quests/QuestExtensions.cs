using ServerData;

namespace kvo.client.player;

/// <summary>Whether a quest is open: for everybody, today, and for this player.</summary>
public static class QuestExtensions
{
    extension(cQuestData quest)
    {
        /// <summary>Whether the quest is open. At the very moment of its end it is closed.</summary>
        public bool IsReleased => EventDataBase.Instance.IsChapterOfPermanentEvent(quest.chapter)
            || ClientTime.IsInTerm(quest.openTime, quest.closeTime);

        /// <summary>Whether the quest is open at this time of the week.</summary>
        public bool IsWithinTerm =>
            EventDataBase.Instance.IsChapterOfPermanentEvent(quest.chapter) || IsOpenInWeek(quest);

        public bool IsUnlocked(PlayerQuest? record) => !quest.LacksRank && quest.IsUnlockedButForRank(record);

        public bool LacksRank => UserData.Instance.Level < quest.needRank;

        /// <summary>Whether everything but the player's rank allows the quest.</summary>
        public bool IsUnlockedButForRank(PlayerQuest? record) =>
            (quest.needQuestIndex < 0 || QuestDataBase.Instance.GetRecord(quest.needQuestIndex) is { rank: >= 1 })
            && quest.IsReleased && !quest.IsLimit(record?.trys ?? 0, record?.wins ?? 0);
    }

    /// <summary>Names the quest that unlocks something.</summary>
    public static string OpenedBy(this eMessage condition, int questId) =>
        cMessageExpand.GetText(condition, QuestDataBase.Instance.GetDataFromId(questId).Name);

    static bool IsOpenInWeek(cQuestData quest)
    {
        try
        {
            return quest.IsOpenInWeek(ClientTime.Now, TermDataBase.Instance.GetTermTemplate(quest.termId));
        }
        // One broken row must not make all quests unusable.
        catch (Exception error) when (error is NotSupportedException or FormatException or OverflowException)
        {
            Log.Error(error, $"the term {quest.termId}");
            return false;
        }
    }
}
