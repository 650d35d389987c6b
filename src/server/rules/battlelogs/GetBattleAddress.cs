/*
 * Builds the address of a recording from the server's address, the folder and the file name, but
 * only for a name in the player's own list of battles; others are refused.
 */
using kvo.api;
using kvo.server.battles;

namespace kvo.server.rules.battlelogs;

/// <summary>Returns the address of a recorded battle.</summary>
sealed class GetBattleAddress : Rule<KvoGetBattleLogRequest, GetBattleLogResponse200Data>
{
    protected override GetBattleLogResponse200Data Answer(KvoGetBattleLogRequest request, Call call) =>
        call.Player.BattleLogs.Has(request.log_file_name ?? "")
            ? new GetBattleLogResponse200Data($"{call.World.Address}{BattleTexts.Folder}{request.log_file_name}")
            : throw Refusal.Invalid("the player has no such battle");
}
