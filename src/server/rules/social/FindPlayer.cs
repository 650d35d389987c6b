/*
 * Looks up one player by code, as seen by the asking player. An unknown code is answered with
 * null, not refused.
 */
using kvo.api;

namespace kvo.server.rules.social;

sealed class FindPlayer : Rule<KvoSearchSocialPlayerByIdRequest, SearchSocialPlayerByIdResponse200Data>
{
    protected override SearchSocialPlayerByIdResponse200Data Answer(
        KvoSearchSocialPlayerByIdRequest request, Call call) =>
        new(call.Neighbours.Find(request.player_code ?? "", call.Player.Code));
}
