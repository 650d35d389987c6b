/*
 * Hands out the reward of one completed line, found by its type and index. The line's status goes
 * from complete to received, so a card pays for it once.
 */
using kvo.api;
using kvo.database;

namespace kvo.server.rules.bingo;

sealed class ReceiveBingoLine : Rule<KvoReceiveLineRewardRequest, ReceiveLineRewardResponse200Data>
{
    protected override ReceiveLineRewardResponse200Data Answer(KvoReceiveLineRewardRequest request, Call call)
    {
        var card = BingoCard.Open(call, request.bingo_id);
        var line = card.Line(request.line_type, request.index) ?? throw Refusal.Because("INVALID_BINGO_LINE");
        if (line.line_status == BingoCard.Received) throw Refusal.Because("ALREADY_RECEIVED");
        if (line.line_status != BingoCard.Complete) throw Refusal.Because("NOT_COMPLETE");

        // This changes the entry in the record itself; a temporary one from Line has a null status
        // and was refused above.
        line.line_status = BingoCard.Received;
        var lines = call.Data.BingoLines.GetLineDataTable(card.Campaign.table_id);
        card.Reward(lines?.GetLineData((int)Enum.Parse<eBingoLineType>(request.line_type!),
            request.index)?.reward.Rewards ?? []);
        return new ReceiveLineRewardResponse200Data(card.Record);
    }
}
