using kvo.api;
using kvo.database;
using kvo.server.stories;

namespace kvo.server.rules.stories;

/// <summary>
/// Returns the stories of a category; the client asks for three. Those of quests and festivals are sent with the first
/// of them as if they had changed, because the client wouldn't get them after a restart otherwise.
/// </summary>
sealed class GetStories : Rule<KvoGetStoryListRequest, GetStoryListResponse200Data>
{
    protected override GetStoryListResponse200Data Answer(KvoGetStoryListRequest request, Call call)
    {
        if (!Enum.IsDefined((eStoryCategory)request.story_category) || request.story_category == 0)
            throw Refusal.Because("HAS_INVALID_CATEGORY_ID");

        var page = Page.First(request.per_view, $"{request.story_category}");
        var (items, token) = page.Of(call.Player.StoriesIn(page));
        if (request.story_category == (int)eStoryCategory.Other)
            call.Player.Stories.SendAgain(story => StoryShelf.CategoryOf(story) < eStoryCategory.Other);
        return new GetStoryListResponse200Data(token, items);
    }
}
