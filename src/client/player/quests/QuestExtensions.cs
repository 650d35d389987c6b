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

        /// <summary>
        /// Whether the quest is open on this day of the week. Quests without such days only have a period.
        /// </summary>
        public bool IsWithinTerm =>
            EventDataBase.Instance.IsChapterOfPermanentEvent(quest.chapter) || IsOpenDay(quest.unlockWeeks)
                || quest.termId == "" || IsInTerm(quest.termId);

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

    static bool IsOpenDay(bool[] days) =>
        days.Length > 0 && !Array.TrueForAll(days, static isOpen => isOpen) && days[(int)ClientTime.Week];

    static bool IsInTerm(string termId)
    {
        if (TermDataBase.Instance.GetTermTemplate(termId) is not { } template) return false;

        try
        {
            var (start, end) = template.MakeTerm(ClientTime.Now);
            return ClientTime.IsInRange(start, end);
        }
        // One broken row must not make all quests unusable.
        catch (Exception error) when (error is NotSupportedException or FormatException or OverflowException)
        {
            Log.Error(error, $"the term {termId}");
            return false;
        }
    }
}
