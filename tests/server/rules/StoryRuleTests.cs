/*
 * Checks when stories are unlocked, read and rewarded. Each test sends requests through its own
 * TestGame, then looks at the answer, at the player's stored stories and at Changes, which it
 * reads after a request. Where play would take too long, Arrange alters the state directly on the
 * server side.
 */
using kvo.api;
using kvo.database;
using kvo.server.stories;

namespace kvo.server.tests.rules;

public sealed class StoryRuleTests : IDisposable
{
    readonly TestGame m_game = TestGame.Real();

    [Fact]
    public void A_story_is_rewarded_once_and_can_be_read_again()
    {
        // The unlock level above 1 keeps the story closed to a new player, and the reward must
        // have a positive count, or the comparison of amounts below would show nothing.
        var story = m_game.World.Data.UnitStories.table.First(story => story is { story_id: "1", unlockLevel: > 1 }
            && story.rewardtable.Rewards.Any(reward => reward.Count > 0));
        var reward = story.rewardtable.Rewards.First(reward => reward.Count > 0);
        string rid = $"wallet.{reward.Category}.{reward.Name}";
        int before = m_game.Count(rid);

        // There is no reward for a story that isn't unlocked.
        m_game.Ask<ReadStoryResponse200Data>(new KvoReadStoryRequest(story.story_category, 1, story.id));
        Assert.Equal(before, m_game.Count(rid));

        m_game.Arrange(call => call.Stories.Open(story));
        // Both rounds expect the same total: the first pays the reward, and a second payment would
        // exceed before + reward.Count.
        for (int time = 0; time < 2; time++)
        {
            m_game.Ask<ReadStoryResponse200Data>(new KvoReadStoryRequest(story.story_category, 1, story.id));
            Assert.True(m_game.Changes!.story_record!.Single().data!
                .Single(known => known.id == StoryShelf.IdOf(story)).is_already_read);
            Assert.Equal(before + (int)reward.Count, m_game.Count(rid));
        }
        Assert.Equal("HAS_INVALID_STORY_ID",
            m_game.Refusal(new KvoReadStoryRequest(story.story_category, 2, story.id)));
    }

    /// <summary>The client gets these stories in no other way after a restart.</summary>
    [Fact]
    public void The_first_list_of_stories_also_contains_those_of_won_quests()
    {
        m_game.Ask<GetStoryListResponse200Data>(new KvoGetStoryListRequest((int)eStoryCategory.Other, 100));
        Assert.Contains(m_game.Changes!.story_record!.Single().data!, story => story.id!.StartsWith("story.1.10000."));
    }

    [Fact]
    public void A_story_that_came_with_a_new_version_is_unlocked_for_a_unit_that_has_grown_already()
    {
        var story =
            m_game.World.Data.UnitStories.table.First(static story => story is { story_id: "1", unlockLevel: > 1 });
        string id = StoryShelf.IdOf(story);
        // The level is written straight into the unit, so no level-up request runs that could
        // unlock the story.
        m_game.Arrange(static call => call.Player.Units.Change(call.Units.OfCard(1)!.instance_id).r_unit_lv = 60);
        Assert.Contains(List(), known => known.id == id);
        // Removing the known story recreates a save from before the story existed. Without this
        // step the last assertion would hold even if the login did nothing.
        m_game.Player.Stories.Remove(id);
        m_game.Do(new KvoInitPlayerRequest(0)); // each login begins with it
        Assert.Contains(List(), known => known.id == id);

        Story[] List() => m_game.Ask<GetStoryListResponse200Data>(
            new KvoGetStoryListRequest((int)eStoryCategory.Unit, 100)).items!;
    }

    [Fact]
    public void A_costume_unlocks_its_story()
    {
        var story = m_game.World.Data.UnitStories.table.First(
            story => story.story_category == (int)eStoryCategory.Costume && story.story_id == "2");
        // Makes sure that the purchase below, and not the starting state, brings the story.
        Assert.DoesNotContain(m_game.Player.Stories, known => known.id == StoryShelf.IdOf(story));
        m_game.Give("wallet.event.summer_pt", 600);
        m_game.Ask<ExchangeShopItemResponse200Data>(new KvoExchangeShopItemRequest(story.shopId, 1));
        Assert.Equal([StoryShelf.IdOf(story)], m_game.Changes!.story_record!.Single().data!.Select(known => known.id!));
    }

    public void Dispose() => m_game.Dispose();
}
