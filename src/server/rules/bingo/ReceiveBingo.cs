/*
 * Hands out the rewards for a full card. The status has to be complete, which OpenCell sets at 36
 * open cells, and becomes received here, so that a second request is refused.
 */
using kvo.api;

namespace kvo.server.rules.bingo;

sealed class ReceiveBingo : Rule<KvoReceiveCompleteRewardRequest, ReceiveCompleteRewardResponse200Data>
{
    protected override ReceiveCompleteRewardResponse200Data Answer(KvoReceiveCompleteRewardRequest request, Call call)
    {
        var card = BingoCard.Open(call, request.bingo_id);
        if (card.Record.bingo_status == BingoCard.Received) throw Refusal.Because("ALREADY_RECEIVED");
        if (card.Record.bingo_status != BingoCard.Complete) throw Refusal.Because("NOT_COMPLETE");

        card.Record.bingo_status = BingoCard.Received;
        card.Reward(card.Campaign.rewards.Rewards);
        return new ReceiveCompleteRewardResponse200Data(card.Record);
    }
}
