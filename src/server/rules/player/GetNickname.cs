using kvo.api;

namespace kvo.server.rules.player;

/// <summary>Tells the name that belongs to the account. Others see the one of the player's texts.</summary>
sealed class GetNickname : Rule<KvoGetNicknameRequest, GetNicknameResponse200Data>
{
    protected override GetNicknameResponse200Data Answer(KvoGetNicknameRequest request, Call call) =>
        new(call.Player.Profile.Value.nickname);
}
