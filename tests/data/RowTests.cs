/*
 * Builds single rows and small tables in memory and checks the rules of their lookup and helper
 * methods: which row wins, what a missing one gives, and how names, chances and file names are
 * derived. No files are read, so each test sets just the fields that its rule needs.
 */
using kvo.database;

namespace kvo.data.tests;

public class RowTests
{
    [Fact]
    public void Of_two_rows_with_the_same_id_the_first_one_counts()
    {
        var islands =
            new cCountryDataTable { table = [new() { id = 3, country = "a" }, new() { id = 3, country = "b" }] };

        Assert.Equal("a", islands.GetData(3)!.country);
        Assert.Null(islands.GetData(4));
    }

    [Fact]
    public void A_text_is_found_by_the_name_of_its_message()
    {
        var texts = new cMessageDataTable { table = [new() { id = eMessage.COMMON_TIME_DAY, message = "{0}日" }] };

        Assert.Equal("{0}日", texts.GetData("COMMON_TIME_DAY")!.message);
        // 107 is the number of COMMON_TIME_DAY, yet only the name is accepted. Enum.TryParse alone
        // would also take digits, so it isn't enough for this lookup.
        Assert.Null(texts.GetData("107"));
        Assert.Null(texts.GetData("COMMON_TIME_HOUR"));
    }

    [Theory]
    [InlineData("item", "item.unit_skin.1001_2", 1001, 2)]
    [InlineData("item", "item.equip_shard.ore", 0, 0)]
    [InlineData("point", "item.unit_skin.1001_2", 0, 0)]
    public void The_name_of_a_costume_contains_its_unit_and_its_skin(string category, string name, int card, int skin)
    {
        // Only the category "item" together with a name like "item.unit_skin.1001_2" is taken
        // apart, into 1001 and 2; everything else gives 0 for both.
        var reward = new cReward(category, name, 1);
        Assert.Equal((card, skin), (reward.UnitSkinUnitCardId, reward.UnitSkinSkinId));
    }

    [Theory]
    [InlineData(30, 0, 30, false)]
    [InlineData(30, 100, 100, true)]
    public void A_reward_can_have_another_chance_at_the_first_victory(
        int chance, int first, int atFirst, bool isCertain)
    {
        // A first chance of 0 means that there is none, so the first victory uses the normal 30
        // too. With 100 the reward is promised for the first victory only.
        var reward = new cProbabilityReward("point", "gold", 1, chance, first);
        Assert.Equal((atFirst, chance, isCertain),
            (reward.GetProbability(true), reward.GetProbability(false), reward.IsFirstPromised));
    }

    [Theory]
    [InlineData(new[] { 11, 12, 0, 0, 0 }, 2)]
    [InlineData(new[] { 1, 2, 3, 4, 5 }, 5)]
    public void A_group_of_special_actions_ends_with_its_first_gap(int[] actions, int end)
    {
        // The index counts from 0: with 11, 12, 0 the group is finished at 2. A group with five
        // actions has no gap among them and must still be finished at 5.
        var group = new cSpecialActionGroupData();
        for (int i = 0; i < actions.Length; i++) group.groupParams[i].specialActionId = actions[i];

        Assert.False(group.IsFinish(end - 1));
        Assert.True(group.IsFinish(end));
    }

    [Fact]
    public void The_names_of_voice_files_have_at_least_three_digits()
    {
        // 7 is padded to 007, while 1234 keeps all its digits.
        Assert.Equal("1001_007.wav", new cSoundVoiceData { file_id = 7 }.GetVoiceFileName(1001, 0));
        Assert.Equal("1001_1234.wav", new cSoundVoiceData { file_id = 1234 }.GetVoiceFileName(1001, 0));
        Assert.Equal("ch_1001_General_Basic_1001_007",
            new cSoundVoiceData { file_id = 7 }.GetGeneralBasicVoicePath(1001));
    }

    [Fact]
    public void A_rarity_that_does_not_exist_gives_an_empty_row()
    {
        var rarities = new RarityTable { table = [new() { id = 4, idName = "SSR", maxLevel = 40 }] };

        Assert.Equal(40u, rarities[4].maxLevel);
        Assert.Same(rarities[4], rarities[CharacterType.RarityType.SSR]);
        // The row for the unknown id 99 isn't all zeros: it has level 1 and rate 100, so that
        // callers can use it without a check.
        Assert.Equal((1u, 100u), (rarities[99].maxLevel, rarities[99].skillFirstRate));
    }

    [Fact]
    public void A_level_up_unlocks_all_stories_up_to_the_new_level()
    {
        var rarity = new Rarity();
        rarity.talkEventBorderTable.talkEventBorders =
            [new() { talkEventBorder = 10 }, new() { talkEventBorder = 20 }, new() { talkEventBorder = 30 }];

        // The old level is excluded and the new one included: going from 10 to 20 unlocks 20, but
        // not 10 again.
        Assert.Equal([20], rarity.GetTalkEventUnlocked(10, 20));
    }
}
