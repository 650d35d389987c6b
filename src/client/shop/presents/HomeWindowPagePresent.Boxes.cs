using System.Collections;
using kvo.api;
using ServerData;

namespace kvo.client.shop;

public sealed partial class HomeWindowPagePresent
{
    const int BoxOrder = 1052;

    /// <summary>A box jumps open at once, and only what was in it is told.</summary>
    IEnumerator OpenLootBoxPresent(cPresentListNode box)
    {
        var known = KnownUnits();
        int no = box.PresentData.no;
        PresentItem[]? content = null;
        yield return ServerAccessManager.Instance.OpenLootBox(OpenLootBoxRequest.EnumSource.inbox,
            box.RewardResourceId, no, reply => content =
            [
                .. reply.AllPrizes.Select(prize => new PresentItem
                {
                    inbox = BoxNamePresent,
                    no = no,
                    reward = new SelectCountData { index = no, rid = prize.rid, count = prize.count },
                }),
            ], onError: null);
        if (content == null) yield break;

        Remove([no]);
        yield return GachaLootBoxBase.Open(BoxOrder, popup => popup.AddFinishCloseFunction(
            () => ShowReceived(content, known, isMulti: content.Length > 1, allAccepted: true)));
    }
}
