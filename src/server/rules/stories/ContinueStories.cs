/*
 * Answers with a further page of stories. The token has to bring back the category too, because
 * StoriesIn refuses a page without exactly one range.
 */
using kvo.api;

namespace kvo.server.rules.stories;

sealed class ContinueStories : Rule<KvoGetStoryListContinueRequest, GetStoryListContinueResponse200Data>
{
    protected override GetStoryListContinueResponse200Data Answer(KvoGetStoryListContinueRequest request, Call call)
    {
        var page = Page.Next(request.sequence_token);
        var (items, token) = page.Of(call.Player.StoriesIn(page));
        return new GetStoryListContinueResponse200Data(token, items);
    }
}
