/*
 * Answers with a further page of those whom the player follows. The sequence token gives the
 * position; FollowedBy is asked again for each page.
 */
using kvo.api;

namespace kvo.server.rules.social;

sealed class ContinueFollows : Rule<KvoGetSocialFollowListContinueRequest, GetSocialFollowListContinueResponse200Data>
{
    protected override GetSocialFollowListContinueResponse200Data Answer(
        KvoGetSocialFollowListContinueRequest request, Call call)
    {
        var (items, token) = Page.Next(request.sequence_token).Of(call.Neighbours.FollowedBy(call.Player.Code));
        return new GetSocialFollowListContinueResponse200Data(items, token);
    }
}
