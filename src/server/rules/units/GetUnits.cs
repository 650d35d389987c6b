/*
 * Answers with the units of the player, copied into a list in the order of their arrival.
 */
using kvo.api;

namespace kvo.server.rules.units;

sealed class GetUnits : Rule<KvoGetUnitAllRequest, GetUnitAllResponse200Data>
{
    protected override GetUnitAllResponse200Data Answer(KvoGetUnitAllRequest request, Call call) =>
        new([.. call.Player.Units]);
}
