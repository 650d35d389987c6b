using kvo.api;

namespace kvo.server.rules.account;

/// <summary>
/// Connects this device with another account, which it uses from the next login on. The old device loses it, and the
/// account that was used here is deleted.
/// </summary>
sealed class TakeOverAccount : Rule<KvoExecDataLinkPasswordRequest, ExecDataLinkPasswordResponse200Data>
{
    protected override ExecDataLinkPasswordResponse200Data Answer(KvoExecDataLinkPasswordRequest request, Call call)
    {
        var (player, reason) = call.FindLinked(request.player_code, request.password);
        if (player is null) throw Refusal.Because(reason!);

        call.World.Links.Remove(player.Number);
        call.World.Accounts.Move(from: call.Player.Number, to: player.Number);
        call.Player.IsGone = true;
        return new ExecDataLinkPasswordResponse200Data(0);
    }
}
