using kvo.api;

namespace kvo.server.rules.social;

/// <summary>Stops following a player. It is no error if the player wasn't followed.</summary>
sealed class Unfollow : Rule<KvoDeleteSocialFollowRequest>
{
    protected override void Answer(KvoDeleteSocialFollowRequest request, Call call)
    {
        if (call.Neighbours.Unfollow(call.Player.Code, request.player_code ?? ""))
            call.Player.Profile.Change().follows = call.Neighbours.CountFollowedBy(call.Player.Code);
    }
}
