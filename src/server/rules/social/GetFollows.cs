/*
 * Answers with the first page of those whom the player follows, per_view at a time, and the token
 * with which ContinueFollows goes on.
 */
using kvo.api;

namespace kvo.server.rules.social;

sealed class GetFollows : Rule<KvoGetSocialFollowListRequest, GetSocialFollowListResponse200Data>
{
    protected override GetSocialFollowListResponse200Data Answer(KvoGetSocialFollowListRequest request, Call call)
    {
        var (items, token) = Page.First(request.per_view).Of(call.Neighbours.FollowedBy(call.Player.Code));
        return new GetSocialFollowListResponse200Data(items, token);
    }
}
