using kvo.api;

namespace kvo.server.rules.account;

/// <summary>
/// Links this device with another account, which it opens from the next login on. The old device is locked out, and the
/// account that was here is gone.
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
