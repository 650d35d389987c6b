/*
 * Opens loot boxes with one weighted pick for each box. Answer looks up the prizes first, so an
 * unknown box is refused before anything is taken. TakeBoxes then takes one box from the wallet or
 * a whole present, and PrizeDraw hands over the rewards.
 */
using kvo.api;
using kvo.server.gacha;
using kvo.server.players;

namespace kvo.server.rules.gacha;

/// <summary>Opens a box from the wallet, or all boxes in one present.</summary>
sealed class OpenLootBox : Rule<KvoOpenLootBoxRequest, OpenLootBoxResponse200Data>
{
    protected override OpenLootBoxResponse200Data Answer(KvoOpenLootBoxRequest request, Call call)
    {
        string rid = request.resource_id ?? "";
        var prizes = call.Data.LootBoxes.table.Where(prize => Resources.Id("lootbox", prize.name) == rid).ToList();
        if (prizes.Count == 0) throw Refusal.Invalid($"there is no box {rid}");

        int boxes = TakeBoxes(request, rid, call);
        var draw = new PrizeDraw(call);
        // One pick can hold several rewards, so the numbers count rewards and not boxes: two boxes
        // with two rewards each give 1 to 4.
        GachaPrizeResult[] results =
        [
            .. Enumerable.Range(0, boxes)
                .SelectMany(_ => prizes.Pick(call.Random, entry => entry.weight).reward.Rewards)
                .Select((reward, no) => draw.Hand(no + 1, reward.Id(), (int)reward.Count)),
        ];
        return new OpenLootBoxResponse200Data(results, [], [], boxes);
    }

    /// <returns>How many boxes there are to open.</returns>
    static int TakeBoxes(KvoOpenLootBoxRequest request, string rid, Call call)
    {
        if (request.SourceIs() == OpenLootBoxRequest.EnumSource.direct)
            return call.Purse.TryTake(rid, 1) ? 1 : throw Refusal.Because("NOT_ENOUGH_COST");

        var present = call.Player.Presents.Find(request.message_no) ?? throw Refusal.Because("NOT_FOUND_MESSAGE");
        // The prizes were chosen by rid, so the present must hold that very box.
        if (present.Rid != rid || call.IsOver(present.ExpiresAt)) throw Refusal.Because("NOT_EXPECTED_MESSAGE_REWARD");
        call.Delivery.Archive(present);
        return present.Count;
    }
}
