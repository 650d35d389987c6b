/*
 * Copies the player's whole list of battles into the reply, without filtering by age.
 */
using kvo.api;

namespace kvo.server.rules.battlelogs;

sealed class GetBattles : Rule<KvoGetBattleLogAllRequest, GetBattleLogAllResponse200Data>
{
    protected override GetBattleLogAllResponse200Data Answer(KvoGetBattleLogAllRequest request, Call call) =>
        new([.. call.Player.BattleLogs]);
}
