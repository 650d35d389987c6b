namespace kvo.client.player;

public static class EventExtensions
{
    extension(cEventData data)
    {
        /// <summary>Whether the festival is open. Permanent ones always are.</summary>
        public bool IsReleased => EventDataBase.Instance.IsPermanentEvent(data.id)
            || ClientTime.IsInTerm(data.open_time, data.close_time);

        /// <summary>The end of the festival, also for permanent ones; null if there is none.</summary>
        public DateTime? CloseTime => ClientTime.TermOf(data.open_time, data.close_time).End;
    }

    /// <summary>Describes what unlocks the festival's quests, or the bosses if there is no festival.</summary>
    public static string UnlockCondition(this cEventData? data) =>
        QuestDataBase.Instance.GetQuestChapterData(data?.need_chapter ?? 0) is { } chapter
            ? cMessageExpand.GetText(eMessage.CHAPTER_CLEAR_UNLOCK_CONDITION, chapter.title)
            : eMessage.QUEST_BOSS_CHALLENGE_UNLOCK_CONDITION.OpenedBy(
                ExtraDefine.GetDefineData(ExtraDefine.Int.Game_AfterTutorial_BossChallenge_UnlockQuest));
}
