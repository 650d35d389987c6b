/*
 * Makes the player follow another one. Following someone twice is no error: it changes nothing and
 * counts for no mission.
 */
using kvo.api;

namespace kvo.server.rules.social;

sealed class Follow : Rule<KvoEntrySocialFollowRequest, EntrySocialFollowResponse200Data>
{
    protected override EntrySocialFollowResponse200Data Answer(KvoEntrySocialFollowRequest request, Call call)
    {
        string me = call.Player.Code, target = request.player_code ?? "";
        if (target == me || call.Neighbours.Find(target, me) is not { } other)
            throw Refusal.Because("UNFOLLOWABLE_TARGET");

        if (!other.is_following)
        {
            // Checked for new follows only. With a cap of 30, the 30th passes and the 31st is
            // refused.
            if (call.Neighbours.CountFollowedBy(me) >= call.Rank.FollowCap)
                throw Refusal.Because("FOLLOWS_IS_REACHED_LIMIT");

            call.Neighbours.Follow(me, target, call.Now);
            call.Player.Profile.Change().follows = call.Neighbours.CountFollowedBy(me);
            call.Missions.Count("follow");
        }
        // Looked up again, because the first result was read before the change.
        return new EntrySocialFollowResponse200Data(call.Neighbours.Find(target, me));
    }
}
