/*
 * Answers with all support units of the player at once, without pages.
 */
using kvo.api;

namespace kvo.server.rules.units;

sealed class GetSupportUnits : Rule<KvoGetBomAllRequest, GetBomAllResponse200Data>
{
    protected override GetBomAllResponse200Data Answer(KvoGetBomAllRequest request, Call call) =>
        new([.. call.Player.SupportUnits]);
}
