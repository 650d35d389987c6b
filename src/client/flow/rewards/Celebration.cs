using System.Collections;
using ParentType = kvo.client.ui.WindowPageController.ParentType;

namespace kvo.client.flow;

/// <summary>
/// Celebrates what the last reply has brought: new units introduce themselves, the rewards are listed, and a new rank
/// is announced. Call <see cref="Show"/> after the reply, or the single steps for other texts.
/// </summary>
public static class Celebration
{
    /// <param name="order">The order of the popups, as for <see cref="WindowPageRewardItemViewBase.Open"/>.</param>
    public static IEnumerator Show(IReadOnlyList<(cIconKeysData? Icon, long Count)> rewards, eMessage text,
        ParentType layer, int order)
    {
        yield return Welcome(rewards);
        yield return ShowRewards(rewards, text, layer, order);
        yield return ShowRank(layer, order);
    }

    /// <summary>Lets the units among the rewards introduce themselves.</summary>
    public static IEnumerator Welcome(IEnumerable<(cIconKeysData? Icon, long Count)> rewards)
    {
        (cIconKeysData, bool)[] units =
        [
            .. rewards.Select(static reward => reward.Icon).OfType<cIconKeysDataUnit>()
                .Where(static unit => !unit.IsBomUnitIcon).DistinctBy(static unit => unit.UnitData.Id)
                .Select(static unit => ((cIconKeysData)unit, UserData.Instance.IsNewcomer(unit.UnitData.Id))),
        ];
        if (units.Length > 0)
            yield return Wait.ForEnd(end => WindowPageUnitAcquisition.Open(
                units, skipAcquired: false, CanvasOrder.HomeFrame, end));
    }

    public static IEnumerator ShowRewards(IEnumerable<(cIconKeysData? Icon, long Count)> rewards, eMessage text,
        ParentType layer, int order, eRewardItemViewPopupWindowType windowType = eRewardItemViewPopupWindowType.None)
    {
        WindowPageRewardItemViewBase? popup = null;
        yield return WindowPageRewardItemViewBase.Open(rewards, cMessageExpand.GetMessage(text), layer, order,
            opened => popup = opened, windowType);
        while (Life.IsAlive(popup)) yield return null;
    }

    public static IEnumerator ShowRank(ParentType layer, int order) =>
        Wait.ForEnd(end => WindowPlayerRankupPage.UpdateRank(end, layer, order));
}
