using System.Collections;
using kvo.api;
using ServerData;

namespace kvo.client.shop;

public sealed partial class HomeWindowPagePresent
{
    const int ChoiceOrder = CanvasOrder.HomePages + 100;

    /// <summary>A ticket for a unit is only removed from the box when it is exchanged.</summary>
    void OpenUnitSelectTicketWindow(cPresentListNode ticket) => WindowPageUnitSelectTicket.Open(
        ticket.RewardResourceId, ChoiceOrder, page =>
            page.OnDecisionAction = goods =>
            {
                if (!ServerAccessManager.Instance.LeaveIfDateChanged())
                    Run(OpenSelectTicketPlayerPresent(ticket, goods));
            });

    IEnumerator OpenSelectTicketPlayerPresent(cPresentListNode ticket, cShopData goods)
    {
        int[]? opened = null;
        yield return ServerAccessManager.Instance.OpenPresents(BoxNamePresent, [ticket.PresentData.no],
            reply => opened = reply.successIds, onError: null);
        if (opened == null) yield break;
        if (Remove(opened).Length == 0)
        {
            // The player has taken so long to choose that the ticket has expired.
            yield return SayExpired();
            yield break;
        }

        bool isExchanged = false;
        yield return ServerAccessManager.Instance.ExchangeShopItem(goods.id, 1, _ => isExchanged = true, onError: null);
        if (isExchanged) ShowReceived(goods.Prizes, isMulti: goods.Prizes.Length > 1, allAccepted: true);
        else if (IsAlive) yield return Reload();
    }

    /// <summary>A box is opened at once, and only its content is shown.</summary>
    IEnumerator OpenLootBoxPresent(cPresentListNode box)
    {
        int no = box.PresentData.no;
        ItemData[]? content = null;
        yield return ServerAccessManager.Instance.OpenLootBox(OpenLootBoxRequest.EnumSource.inbox,
            box.RewardResourceId, no, reply => content = [.. reply.AllPrizes], onError: null);
        if (content == null) yield break;

        Remove([no]);
        yield return GachaLootBoxBase.Open(CanvasOrder.Stage, popup => popup.AddFinishCloseFunction(
            () => ShowReceived(content, isMulti: content.Length > 1, allAccepted: true)));
    }
}
