/*
 * Lists the row ids of the open offers, leaving out tutorial offers once the player's tutorial is
 * over.
 */
using kvo.api;
using kvo.server.gacha;

namespace kvo.server.rules.gacha;

sealed class GetBanners : Rule<KvoGetGachaListRequest, GetGachaListResponse200Data>
{
    protected override GetGachaListResponse200Data Answer(KvoGetGachaListRequest request, Call call) =>
        new([.. Offer.All(call).Where(offer => offer.IsOpen && !(offer.IsTutorial && call.Tutorial.IsOver))
            .Select(offer => offer.Row.id)]);
}
