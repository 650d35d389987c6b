using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.bingo;

/// <summary>
/// Opens a random cell of the card for a ticket. If it was open already, the player gets a point instead.
/// </summary>
sealed class DrawBingo : Rule<KvoLotteryBingoRequest, LotteryBingoResponse200Data>
{
    protected override LotteryBingoResponse200Data Answer(KvoLotteryBingoRequest request, Call call)
    {
        var card = BingoCard.Open(call, request.bingo_id);
        var campaign = card.Campaign;
        if (!call.Purse.TryTake(Resources.Id(campaign.price_category, campaign.price_name), campaign.price))
            throw Refusal.Because("NOT_ENOUGH_COST");

        int cell = call.Random.Next(BingoCard.Cells);
        bool isNew = !card.IsOpen(cell);
        CompleteLine[] lines = isNew ? card.OpenCell(cell) : [];
        if (!isNew) call.Delivery.Give(Resources.Id(campaign.dupli_category, campaign.dupli_name), 1);
        return new LotteryBingoResponse200Data(cell, isNew, lines,
            card.Record.bingo_status == BingoCard.Complete, card.Record);
    }
}
