namespace kvo.client.player;

public static class EventExtensions
{
    extension(cEventData data)
    {
        /// <summary>Whether the event is open. Those that became side stories stay so.</summary>
        public bool IsReleased => EventDataBase.Instance.IsPermanentEvent(data.id)
            || ClientTime.IsInTerm(data.open_time, data.close_time);

        /// <summary>When the event closes, or would have closed; null for one without an end.</summary>
        public DateTime? CloseTime => ClientTime.TermOf(data.open_time, data.close_time).End;
    }

    /// <summary>Tells what opens the event's quests; without an event, what opens the bosses.</summary>
    public static string UnlockCondition(this cEventData? data) =>
        QuestDataBase.Instance.GetQuestChapterData(data?.need_chapter ?? 0) is { } chapter
            ? cMessageExpand.GetText(eMessage.CHAPTER_CLEAR_UNLOCK_CONDITION, chapter.title)
            : eMessage.QUEST_BOSS_CHALLENGE_UNLOCK_CONDITION.OpenedBy(
                ExtraDefine.GetDefineData(ExtraDefine.Int.Game_AfterTutorial_BossChallenge_UnlockQuest));
}
