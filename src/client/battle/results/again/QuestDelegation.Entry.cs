namespace kvo.client.battle;

/// <summary>Lets the units win a quest without a battle, and shows the player what they bring.</summary>
public static class QuestDelegation
{
    /// <param name="onBooked">Called when the server has stored the runs, before their results open.</param>
    /// <param name="onSeen">Called when the player has seen the results.</param>
    public static void Begin(QuestData quest, int times, Action onBooked, Action onSeen) =>
        Begin(quest, times, onSeen, result =>
        {
            onBooked();
            WindowPageResult.OpenResult(result, popupMessage: null);
        });

    /// <summary>Tells the player what is missing, or hands over the results.</summary>
    internal static void Begin(QuestData quest, int times, Action? onSeen, Action<cResultData> show)
    {
        UserData.Instance.FriendState.UnselectFriend();
        if (!IsPossible(quest, times, () => Begin(quest, times, onSeen, show))) return;

        TemporaryData.Instance.SetQuest(quest);
        var createResult = cResultData.RememberBefore(FormationData.ChosenNumber);
        ServerAccessManager.Instance.SkipQuest(quest.Id, FormationData.ChosenNumber, times, reply =>
        {
            cSaveUtl.Save(quest.Id, cSaveUtl.SaveKind.SelectQuest);
            var result = createResult(eResultPagePrefabData.Delegate, reply, times, onSeen);
            // The units play a training with the highest rank that the player has beaten.
            if (EventDataBase.Instance.IsTrainingEventForChapter(quest.Chapter))
                result.SetTrainingEventData(EventDataBase.Instance.GetTrainingEventQuestMaxRank(quest.Id));
            show(result);
        }, onError: null);
    }

    /// <summary>Whether the units can play the quest this often. If not, the player is told what is missing.</summary>
    /// <param name="retry">Called when the player has bought more stamina.</param>
    internal static bool IsPossible(QuestData quest, int times, Action retry) =>
        QuestCondition.IsOpen(quest, leave: null) && QuestCondition.IsTeamReady(quest, times, isAlone: true)
            && QuestCondition.HasStamina(quest, times, retry);
}
