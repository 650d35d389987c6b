/*
 * Checks which stories are unlocked, how they are chained, and when their rewards can be
 * collected. The constructor passes cards, skins and four story tables to PlayerTest and then
 * calls StoryDataBase.Init, so the tables are in place before stories are prepared. What a player
 * has unlocked or read is held in a StoryState; tests replace it through Player.UpdateStories and
 * ask StoryDataBase again. Chains follow next_id from row to row within a table.
 */
using kvo.client.tests.player;
using kvo.engine.scenario;
using ServerData;
using static kvo.client.tests.player.SmallWorld;

namespace kvo.client.tests.quest;

public sealed class StoryTests : PlayerTest
{
    const int OfUnit = (int)eStoryCategory.Unit, OfOther = (int)eStoryCategory.Other;

    /// <summary>
    /// Static, because the tables that use it are built as arguments for the base constructor,
    /// before there is an instance.
    /// </summary>
    static readonly cRewardTable Gift = new() { Rewards = [new cReward("point", "gold", 5)] };

    /// <summary>
    /// The three cards form one family, each becoming the next. Unit rows 10 to 12 are a chain
    /// whose first story requires the restricted skin 7; none of them appears in the lists that the
    /// tests expect.
    /// </summary>
    public StoryTests() : base(
    [
        .. Tables, Unit(First(1, becomes: 2)), Unit(First(2, becomes: 3)), Unit(First(3, becomes: 0)),
        Table(MasterDataTables.FILE_NAME_UNIT_SKIN_DATA,
            new cUnitSkinTable { table = [new() { unit_card_id = 1, skin_id = 7, is_restricted = true }] }),
        Table(MasterDataTables.FILE_NAME_STORY_DATA_MAIN, new MainStoryDataTable
        {
            table = [new() { id = 1, chapter_name = "book", scenario_name = "a", next_id = 2 },
                new() { id = 2, scenario_name = "b" }],
        }),
        Table(MasterDataTables.FILE_NAME_STORY_DATA_EVENT, new StoryDataTable
        {
            table = [new() { id = 1, chapter_name = "book", scenario_name = "b", next_id = 2 },
                new() { id = 2, scenario_name = "c" }],
        }),
        Table(MasterDataTables.FILE_NAME_STORY_DATA_OTHER, new OtherStoryDataTable
        {
            table =
            [
                new() { id = 5, story_id = "8", story_category = OfOther, next_id = 6 },
                new() { id = 6, story_id = "8", story_category = OfOther, next_id = 7 },
                new() { id = 7, story_id = "8", story_category = OfOther },
                new() { id = 9, story_id = "8", story_category = OfOther, rewardtable = Gift },
            ],
        }),
        Table(MasterDataTables.FILE_NAME_STORY_DATA_UNIT, new UnitStoryDataTable
        {
            table =
            [
                new() { id = 1, story_id = "1", story_category = OfUnit, always = true, rewardtable = Gift },
                new() { id = 2, story_id = "2", story_category = OfUnit, always = true, unlockLevel = 40,
                    rewardtable = Gift },
                new() { id = 3, story_id = "3", story_category = OfUnit, always = true },
                new() { id = 4, story_id = "1", story_category = OfUnit },
                new() { id = 10, story_id = "1", requireItemName = "item.unit_skin.1_7", next_id = 11 },
                new() { id = 11, story_id = "1", next_id = 12 }, new() { id = 12, story_id = "1" },
            ],
        }),
    ]) => Stories.Init();

    static StoryDataBase Stories => StoryDataBase.Instance;

    /// <summary>
    /// Asked for card 2, the result also holds the stories of cards 1 and 3, before and after it in
    /// the family. Locked ones are included, such as story 4, which is not marked as always open.
    /// </summary>
    [Fact]
    public void A_units_stories_include_those_of_all_its_cards() =>
        Assert.Equal([2, 3, 1, 4], Stories.GetUnitCardStory(2).Select(static story => story.id));

    /// <summary>
    /// A story needs its card, or a later one of the family, and its unlockLevel. Card 1 at level
    /// 60 doesn't open story 2, which belongs to card 2, and card 2 opens it at 40 but not at 39.
    /// Story 4 lacks the always mark and isn't opened by card or level.
    /// </summary>
    [Theory]
    [InlineData(1, 60, new[] { 1 })]
    [InlineData(2, 39, new[] { 1 })]
    [InlineData(2, 40, new[] { 2, 1 })]     // what it was before stays
    [InlineData(3, 40, new[] { 2, 3, 1 })]
    public void A_story_is_unlocked_by_the_card_and_the_level_of_its_unit(int card, int level, int[] open) =>
        Assert.Equal(open, Stories.GetUnLockedStoryes(1, card, level).Select(static story => story.id));

    /// <summary>The second of three stories may not be shown.</summary>
    [Theory]
    [InlineData(1, false, "1 3")]
    [InlineData(1, true, "1")]      // asked for by its first story, a chain ends where something is hidden
    [InlineData(3, false, "3")]
    public void A_chain_of_stories_continues_without_hidden_ones(int from, bool isUntilHidden, string told)
    {
        StoryData[] rows =
        [
            new() { id = 1, scenario_name = "1", next_id = 2 },
            new() { id = 2, scenario_name = "2", next_id = 3, restricted = true },
            new() { id = 3, scenario_name = "3" },
        ];
        // The chain is built from the first row in every case, even if the playback starts at a
        // later one.
        var chain = StoryChain.From(rows[0], rows);
        // The full chain skips the hidden story 2 and goes on with 3, while UntilRestricted cuts
        // it off before 2.
        Assert.Equal(told, string.Join(' ', StoryPlayback.ScenariosFrom(
            rows[from - 1], [isUntilHidden ? chain.UntilRestricted() : chain])));
    }

    /// <summary>
    /// A known folder or the beginning of the file name selects the target folder, and the name
    /// without its extension is used twice, for folder and file. Voices differ: the folder below
    /// "voice" becomes part of the name, c/d turning into c_d. A path that fits no rule, like the
    /// last one, comes back unchanged with its extension.
    /// </summary>
    [Theory]
    [InlineData("chara/Pose/pose_a01.png", eScenarioFile.Texture, "Pose/Pose/pose_a01")]
    [InlineData("x/bgm/bgm_title.ogg", eScenarioFile.Sound, "Bgm/bgm_title/bgm_title")]
    [InlineData("x/y/base_01.png", eScenarioFile.Texture, "Se/base_01/base_01")]
    [InlineData("x/evscenes/ev_nml_01.png", eScenarioFile.Texture, "scn_res/ev_nml_01/ev_nml_01")]
    [InlineData("a/b/voice/c/d.wav", eScenarioFile.Sound, "Voice/c_d/d")]
    [InlineData("a/voice/d.wav", eScenarioFile.Sound, "a/voice/d.wav")]
    public void The_path_of_a_storys_file_follows_from_its_name(string path, eScenarioFile type, string asset) =>
        Assert.Equal(asset, ExpandRendanFileAssetBase.ConvertKVOPath(path, type));

    [Fact]
    public void The_reward_of_a_units_story_can_be_received_until_the_story_is_read()
    {
        Player.SetUnitData([new PlayerUnit { invId = 5, cardId = 1 }]);
        // True without any StoryState, since story 1 is always open for card 1 and has a reward.
        // Story 2 has one as well but needs card 2, which is why the answer turns false once story
        // 1 is read.
        Assert.True(Stories.AnyCanAcceptanceUnitStory());

        Player.UpdateStories(new StoryState().Update([new Story(eStoryCategory.Unit, 1, "1") { IsUnlocked = true }]));
        Assert.Equal([1], Player.StoryState.GetUnreadUnitStories(1).Select(static story => story.Id));
        Player.UpdateStories(new StoryState()
            .Update([new Story(eStoryCategory.Unit, 1, "1") { IsUnlocked = true, IsAlreadyRead = true }]));
        Assert.False(Stories.AnyCanAcceptanceUnitStory());
        Assert.Empty(Player.StoryState.GetUnreadUnitStories(1));
    }

    /// <summary>
    /// Nothing is shown for islander 8 until a story is unlocked. Unlocking story 5 brings its
    /// whole chain of 5, 6 and 7, while story 9, which no row leads to, stays out.
    /// </summary>
    [Fact]
    public void Stories_of_islanders_appear_when_the_first_one_is_unlocked()
    {
        Assert.Empty(Stories.GetNpcStoryFamily(8));

        Player.UpdateStories(new StoryState().Update([new Story(eStoryCategory.Other, 5, "8") { IsUnlocked = true }]));
        var chain = Assert.Single(Stories.GetNpcStoryFamily(8));
        Assert.Equal([5, 6, 7], chain.Stories.Select(static story => story.id));
        // The last story of a chain has no successor, and the search returns null.
        Assert.Equal((7, null), (chain.FindNextStory(chain.Stories[1])?.id, chain.FindNextStory(chain.Stories[2])));
        // The stories of this chain have no reward, and story 9, which has one, is still locked.
        Assert.False(Stories.AnyCanAcceptanceNpcStory());
    }

    /// <summary>
    /// A reward is available exactly while story 9 is unlocked and unread, so it is missing both
    /// before the first Tell and after the second.
    /// </summary>
    [Fact]
    public void A_story_of_an_islander_gives_its_reward_once()
    {
        Assert.Equal((false, 0), Rewards());
        Tell(isRead: false);
        Assert.Equal((true, 1), Rewards());
        Tell(isRead: true);
        Assert.Equal((false, 0), Rewards());

        static (bool, int) Rewards() =>
            (Stories.AnyCanAcceptanceNpcStory(), Stories.GetUnlockedRewardOtherStories(8).Count());
        void Tell(bool isRead) => Player.UpdateStories(new StoryState()
            .Update([new Story(eStoryCategory.Other, 9, "8") { IsUnlocked = true, IsAlreadyRead = isRead }]));
    }

    /// <summary>
    /// In the main table "a" leads to "b", where that table ends; the answer is "b" alone, without
    /// the continuation among the events. For "b" the main table has no successor, so the event
    /// table is used and gives "c". After "c" nothing follows, and the list is empty, not null.
    /// </summary>
    [Fact]
    public void The_next_story_is_searched_among_quests_first()
    {
        Assert.Equal(["b"], Stories.GetNextListInMainAndEvent("a", "book"));
        Assert.Equal(["c"], Stories.GetNextListInMainAndEvent("b", "book"));
        Assert.Empty(Stories.GetNextListInMainAndEvent("c", "book"));
    }

    /// <summary>
    /// Makes a card of family 1 that turns into the card with the id in becomes; 0 ends the line.
    /// </summary>
    static cUnitCard First(int id, int becomes)
    {
        var card = Card(id);
        card.familyId = 1;
        card.nextId = becomes;
        return card;
    }
}
