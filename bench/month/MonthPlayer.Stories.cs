/*
 * Asks the server to mark as read whatever unlocked story is still unread, and counts characters
 * seen for the first time; both go into the day's Log.
 */
using kvo.client;
using kvo.client.net;
using kvo.client.player;

namespace kvo.bench.month;

sealed partial class MonthPlayer
{
    /// <summary>
    /// BeginDay doesn't clear this, so Add returns true just once per id in this player's life, and
    /// Meet counts exactly those.
    /// </summary>
    readonly HashSet<int> m_met = [];

    /// <summary>
    /// Reads all unlocked stories of units and islanders for their rewards. Those of quests are included.
    /// </summary>
    void Read()
    {
        var table = StoryDataBase.Instance;
        StoryData[] open =
        [
            .. User.GetAllPossUnitInvIds().Select(GameDataFactory.Instance.CreatePossUnitFromInvId)
                .SelectMany(unit => table.GetUnLockedStoryes(unit!.Id, unit.Id, unit.Level)),
            .. User.StoryState.GetUnlockedStories(eStoryCategory.Other).Select(story => table.GetOtherStory(story.Id)!),
        ];
        // Two units can unlock the same story; the key holds the category too, since ids are
        // compared within one.
        foreach (var story in open.DistinctBy(static story => (story.story_category, story.id)))
        {
            var category = (eStoryCategory)story.story_category;
            if (User.StoryState.IsAlreadyRead(category, story.id)) continue;

            Ask(() => ServerAccessManager.Instance.ReadStory(category, story.story_id, story.id, null, null));
            Log.NewStories++;
        }
    }

    void Meet() => Log.NewUnits += User.GetAllCharaIds().Count(m_met.Add);
}
