using kvo.api;
using kvo.server.battles;

namespace kvo.server.rules.battlelogs;

/// <summary>Tells where the client can fetch the text of one of its battles.</summary>
sealed class LocateBattle : Rule<KvoGetBattleLogRequest, GetBattleLogResponse200Data>
{
    protected override GetBattleLogResponse200Data Answer(KvoGetBattleLogRequest request, Call call) =>
        call.Player.BattleLogs.Has(request.log_file_name ?? "")
            ? new GetBattleLogResponse200Data($"{call.World.Address}{BattleTexts.Folder}{request.log_file_name}")
            : throw Refusal.Invalid("the player has no such battle");
}
