using kvo.api;

namespace kvo.server.rules.account;

/// <summary>Shows the account that would be taken over. A refusal is a normal reply with a reason.</summary>
sealed class ShowLinkedAccount : Rule<KvoConfirmDataLinkPasswordRequest, ConfirmDataLinkPasswordResponse200Data>
{
    protected override ConfirmDataLinkPasswordResponse200Data Answer(
        KvoConfirmDataLinkPasswordRequest request, Call call)
    {
        var (player, reason) = call.FindLinked(request.player_code, request.password);
        return new ConfirmDataLinkPasswordResponse200Data(reason, player is null
            ? null
            : new ConfirmSuccessParams(player.Code, player.Text.Value.name, player.Experience.Value.level,
                player.Record.Value.LoginAt));
    }
}
