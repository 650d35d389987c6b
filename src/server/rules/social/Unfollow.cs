using kvo.api;

namespace kvo.server.rules.social;

/// <summary>Ends the following of a player. One who isn't followed stays unfollowed; that is no fault.</summary>
sealed class Unfollow : Rule<KvoDeleteSocialFollowRequest>
{
    protected override void Answer(KvoDeleteSocialFollowRequest request, Call call)
    {
        if (call.Neighbours.Unfollow(call.Player.Code, request.player_code ?? ""))
            call.Player.Profile.Change().follows = call.Neighbours.CountFollowedBy(call.Player.Code);
    }
}
