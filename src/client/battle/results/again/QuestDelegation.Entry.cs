namespace kvo.client.battle;

/// <summary>Leaves a quest to the units, who win it without a battle. The player sees what they bring.</summary>
public static class QuestDelegation
{
    /// <param name="onBooked">Comes when they are back, before their results open.</param>
    /// <param name="onSeen">Comes when the player has seen the results.</param>
    public static void Begin(QuestData quest, int times, Action onBooked, Action onSeen) =>
        Begin(quest, times, onSeen, result =>
        {
            onBooked();
            WindowPageResult.OpenResult(result, popupMessage: null);
        });

    /// <summary>Tells the player what is missing, or else gets the results.</summary>
    internal static void Begin(QuestData quest, int times, Action? onSeen, Action<cResultData> show)
    {
        UserData.Instance.FriendState.UnselectFriend();
        if (!QuestAgain.IsOpen(quest, onRead: null)) return;

        if (WindowPageResult.TicketCount < times)
        {
            cToastTypeExpand.MakeToast(eToastType.Center, cMessageExpand.GetText(eMessage.SHORTAGE_GOLD));
            return;
        }
        if (!QuestAgain.CanPay(quest, times, () => Begin(quest, times, onSeen, show))) return;

        // A rare ability of the runs before is celebrated only at the end of them all.
        if (!TemporaryData.Instance.CheckAfterAcquiredUniqueSubSkill) TemporaryData.Instance.SetQuest(quest);
        var createResult = cResultData.RememberBefore(FormationData.ChosenNumber);
        ServerAccessManager.Instance.SkipQuest(quest.Id, FormationData.ChosenNumber, times, reply =>
        {
            cSaveUtl.Save(quest.Id, cSaveUtl.SaveKind.SelectQuest);
            var result = createResult(eResultPagePrefabData.Delegate, reply, times, onSeen);
            // They go with the highest rank that the player has shown them.
            if (EventDataBase.Instance.IsTrainingEventForChapter(quest.Chapter))
                result.SetTrainingEventData(EventDataBase.Instance.GetTrainingEventQuestMaxRank(quest.Id));
            show(result);
        }, onError: null);
    }
}
