using System.Collections;
using ServerData;
using ParentType = kvo.client.ui.WindowPageController.ParentType;

namespace kvo.client.events;

/// <summary>Lets the unit of a festival grow by the stars that were won there.</summary>
public static class FestivalGrowth
{
    const float BeforeSeconds = 1f;

    /// <summary>Ends when the player has seen everything that is new.</summary>
    public static IEnumerator Show(cEventData? festival, ParentType layer)
    {
        var events = EventDataBase.Instance;
        // The festival may have ended during the battle. Its unit can't grow any more then, and the server would
        // refuse.
        if (festival is not { IsReleased: true } || !events.IsEventCharacterGrowth(festival)) yield break;

        ConfirmGrowCharaResponseData? growth = null;
        yield return ServerAccessManager.Instance.ConfirmGrowChara(
            festival.id, reply => growth = reply, onError: null);
        var steps = events.FindEventCharacterGrowthData(growth?.achievedList ?? []);
        if (steps.Count > 0)
        {
            // The results of a battle are seen for a moment before.
            if (layer == ParentType.Result) yield return Wait.RealSeconds(BeforeSeconds);
            yield return Wait.ForEnd(end => EventCharacterGrowthRewardPopup.Open(steps, end));
        }
        if (growth?.alternativeList is { Length: > 0 } instead)
            // Shows what the player gets in place of steps that the unit can't take any more.
            yield return Celebration.ShowRewards(
                instead.Select(static item => (cWalletManager.Instance.CreateIconData(item.rid!), (long)item.val)),
                eMessage.GROWTH_ALTERNATIVE_ITEM_DISTRIBUTION, layer, CanvasOrder.TopPopup);
    }
}
