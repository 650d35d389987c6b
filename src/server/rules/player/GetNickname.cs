using kvo.api;

namespace kvo.server.rules.player;

/// <summary>Returns the name of the account. Other players see the name from the player's texts.</summary>
sealed class GetNickname : Rule<KvoGetNicknameRequest, GetNicknameResponse200Data>
{
    protected override GetNicknameResponse200Data Answer(KvoGetNicknameRequest request, Call call) =>
        new(call.Player.Profile.Value.nickname);
}
