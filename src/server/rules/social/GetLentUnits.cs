/*
 * Answers with the units that the player lends to others, which LentBy works out from the player's
 * own state.
 */
using kvo.api;
using kvo.server.neighbours;

namespace kvo.server.rules.social;

sealed class GetLentUnits : Rule<KvoGetSocialRentalUnitsRequest, GetSocialRentalUnitsResponse200Data>
{
    protected override GetSocialRentalUnitsResponse200Data Answer(KvoGetSocialRentalUnitsRequest request, Call call) =>
        new(Neighbourhood.LentBy(call.Player));
}
