/*
 * Answers with a further page of those who follow the player. The sequence token says where to go
 * on, while FollowersOf is asked again for each page.
 */
using kvo.api;

namespace kvo.server.rules.social;

sealed class ContinueFollowers
    : Rule<KvoGetSocialFollowerListContinueRequest, GetSocialFollowerListContinueResponse200Data>
{
    protected override GetSocialFollowerListContinueResponse200Data Answer(
        KvoGetSocialFollowerListContinueRequest request, Call call)
    {
        var (items, token) = Page.Next(request.sequence_token).Of(call.Neighbours.FollowersOf(call.Player.Code));
        return new GetSocialFollowerListContinueResponse200Data(items, token);
    }
}
