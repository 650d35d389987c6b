using System.Collections;
using ServerData;
using ParentType = kvo.client.ui.WindowPageController.ParentType;

namespace kvo.client.shop;

public sealed partial class HomeWindowPagePresent
{
    void ShowReceived(ItemData[] received, bool isMulti, bool allAccepted) =>
        SceneChanger.Instance.StartInScene(received is [var ticket] && cWalletManager.IsGachaTicket(ticket.rid)
            ? DrawWith(ticket) : Celebrate(received, isMulti, allAccepted));

    /// <summary>Uses a ticket for a draw as soon as it was received, and tells where others of its kind are.</summary>
    IEnumerator DrawWith(ItemData ticket)
    {
        yield return SimpleGachaPlay.PlayTicket(ticket.rid.Split('.')[^1]);
        if (IsAlive) yield return Reload();
        if (IsAlive && ticket.count > 1) WindowPopupPage.Tell(eMessage.PRESENT_TICKETS_LEFT, args: ticket.count - 1);
    }

    /// <summary>
    /// Lets new units introduce themselves first. The list is up to date before, as it is seen again afterwards.
    /// </summary>
    IEnumerator Celebrate(ItemData[] received, bool isMulti, bool allAccepted)
    {
        (cIconKeysData? Icon, long Count)[] rewards =
        [
            .. from reward in received
            let icon = cWalletManager.Instance.CreateIconData(reward)
            where icon != null
            select (icon, reward.count),
        ];
        if (IsAlive) yield return Reload();
        yield return Celebration.Welcome(rewards);
        if (rewards.Length == 0)
        {
            WindowMessagePopupManager.OpenItemMaxRewardWarning(CanvasOrder.HomeRewards);
            yield break;
        }
        yield return Celebration.ShowRewards(rewards,
            allAccepted ? eMessage.GET_REWARD_ITEM_TEXT : eMessage.GET_REWARD_ITEM_PARTIAL_TEXT, ParentType.Main,
            CanvasOrder.HomeRewards,
            isMulti ? eRewardItemViewPopupWindowType.Multi : eRewardItemViewPopupWindowType.Single);
        yield return Celebration.ShowRank(ParentType.Main, CanvasOrder.HomeRewards);
    }
}
