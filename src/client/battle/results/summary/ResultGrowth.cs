using System.Collections;
using ServerData;

namespace kvo.client.battle;

/// <summary>Lets the unit of an event grow by the stars that have been won there.</summary>
static class ResultGrowth
{
    const float BeforeSeconds = 1f;

    /// <summary>Ends when the player has seen it all.</summary>
    public static IEnumerator Show(int questId)
    {
        var events = EventDataBase.Instance;
        // A battle may outlast its event: then nobody grows any more, and the server refuses to be asked.
        if (events.FindEventData(QuestDataBase.Instance.GetDataFromId(questId)) is not { IsReleased: true } found
            || !events.IsEventCharacterGrowth(found))
            yield break;

        ConfirmGrowCharaResponseData? growth = null;
        yield return ServerAccessManager.Instance.ConfirmGrowChara(found.id, reply => growth = reply, onError: null);
        var steps = events.FindEventCharacterGrowthData(growth?.achievedList ?? []);
        if (steps.Count > 0) yield return ShowSteps(steps);
        if (growth?.alternativeList is { Length: > 0 } instead)
            // What came in place of steps that the unit can't take any more.
            yield return Celebration.Tell(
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
