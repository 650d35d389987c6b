using System.Collections;
using ServerData;

namespace kvo.client.battle;

/// <summary>Lets the unit of a festival grow by the stars that were won there.</summary>
static class ResultGrowth
{
    const float BeforeSeconds = 1f;

    /// <summary>Ends when the player has seen everything.</summary>
    public static IEnumerator Show(int questId)
    {
        var events = EventDataBase.Instance;
        // The festival may have ended during the battle. Its unit can't grow any more then, and the server would
        // refuse.
        if (events.FindEventData(QuestDataBase.Instance.GetDataFromId(questId)) is not { IsReleased: true } found
            || !events.IsEventCharacterGrowth(found))
            yield break;

        ConfirmGrowCharaResponseData? growth = null;
        yield return ServerAccessManager.Instance.ConfirmGrowChara(found.id, reply => growth = reply, onError: null);
        var steps = events.FindEventCharacterGrowthData(growth?.achievedList ?? []);
        if (steps.Count > 0) yield return ShowSteps(steps);
        if (growth?.alternativeList is { Length: > 0 } instead)
            // Shows what the player gets in place of steps that the unit can't take any more.
            yield return Celebration.ShowRewards(
                instead.Select(static item => (cWalletManager.Instance.CreateIconData(item.rid!), (long)item.val)),
                eMessage.GROWTH_ALTERNATIVE_ITEM_DISTRIBUTION, WindowPageController.ParentType.Result,
                CanvasOrder.TopPopup);
    }

    static IEnumerator ShowSteps(List<EventCharacterGrowthData> steps)
    {
        yield return Wait.RealSeconds(BeforeSeconds);
        yield return Wait.ForEnd(end => EventCharacterGrowthRewardPopup.Open(steps, end));
    }
}
