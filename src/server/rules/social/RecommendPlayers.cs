/*
 * Suggests up to 10 players whom this one doesn't follow. Strangers chooses them by the player's
 * code and rank level.
 */
using kvo.api;

namespace kvo.server.rules.social;

sealed class RecommendPlayers
    : Rule<KvoSelectRecommendedSocialPlayerRequest, SelectRecommendedSocialPlayerResponse200Data>
{
    const int Count = 10;

    protected override SelectRecommendedSocialPlayerResponse200Data Answer(
        KvoSelectRecommendedSocialPlayerRequest request, Call call) =>
        new([.. call.Neighbours.Strangers(call.Player.Code, call.Rank.Level, Count)]);
}
