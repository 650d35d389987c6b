using kvo.api;
using kvo.server.stories;

namespace kvo.server.rules.stories;

/// <summary>
/// Remembers that a story was read. The reward is given once; what doesn't fit waits in the present box.
/// </summary>
sealed class ReadStory : Rule<KvoReadStoryRequest, ReadStoryResponse200Data>
{
    protected override ReadStoryResponse200Data Answer(KvoReadStoryRequest request, Call call)
    {
        var story = call.Stories.Find(request.story_category, request.id);
        if (story is null || story.story_id != $"{request.story_id}") throw Refusal.Because("HAS_INVALID_STORY_ID");

        // Reading a story again is no error, because any refusal would lead back to the title.
        if (!call.Stories.Read(story)) call.Player.Stories.SendAgain(known => known.id == StoryShelf.IdOf(story));
        else
        {
            call.Delivery.Give(story.rewardtable.Rewards.Where(reward => reward.Count > 0));
            if (story.story_category == (int)database.eStoryCategory.Unit) call.Missions.Count("story");
        }
        return new ReadStoryResponse200Data(0);
    }
}
