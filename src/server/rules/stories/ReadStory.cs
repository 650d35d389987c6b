using kvo.api;
using kvo.server.stories;

namespace kvo.server.rules.stories;

/// <summary>
/// Notes that a story was read. It brings its reward once; what there is no room for waits in the present box.
/// </summary>
sealed class ReadStory : Rule<KvoReadStoryRequest, ReadStoryResponse200Data>
{
    protected override ReadStoryResponse200Data Answer(KvoReadStoryRequest request, Call call)
    {
        var story = call.Stories.Find(request.story_category, request.id);
        if (story is null || story.story_id != $"{request.story_id}") throw Refusal.Because("HAS_INVALID_STORY_ID");

        // A second reading is no fault: any refusal would end at the title.
        if (!call.Stories.Read(story)) call.Player.Stories.Tell(known => known.id == StoryShelf.IdOf(story));
        else
        {
            call.Delivery.Give(story.rewardtable.Rewards.Where(reward => reward.Count > 0));
            if (story.story_category == (int)database.eStoryCategory.Unit) call.Missions.Count("story");
        }
        return new ReadStoryResponse200Data(0);
    }
}
