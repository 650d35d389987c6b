/*
 * Answers with the first page of those who follow the player, per_view at a time, and the token
 * with which ContinueFollowers goes on.
 */
using kvo.api;

namespace kvo.server.rules.social;

sealed class GetFollowers : Rule<KvoGetSocialFollowerListRequest, GetSocialFollowerListResponse200Data>
{
    protected override GetSocialFollowerListResponse200Data Answer(KvoGetSocialFollowerListRequest request, Call call)
    {
        var (items, token) = Page.First(request.per_view).Of(call.Neighbours.FollowersOf(call.Player.Code));
        return new GetSocialFollowerListResponse200Data(items, token);
    }
}
