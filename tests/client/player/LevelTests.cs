/*
 * Tests how experience becomes a level, a percentage and limits, and who is told about it. The
 * tests send experience to the player through SetExpData, mostly by way of Gain, and the base
 * class has loaded the thresholds and limits before.
 */
using ServerData;

namespace kvo.client.tests.player;

/// <summary>
/// Levels 1 to 4 begin at 0, 100, 250 and 450, while only two rows of limits exist.
/// </summary>
public sealed class LevelTests() : PlayerTest(
    Ranks(0, 100, 250, 450),
    Table(MasterDataTables.FILE_NAME_PLAYER_RANK_INFO,
        new PlayerRankInfoTable
        {
            table = [new() { staminaCap = 20, followCap = 5 },
        new() { staminaCap = 25, followCap = 6 }]
        }))
{
    // At 175, 75 of the 150 points between 100 and 250 are reached, hence 50. At 449 it is 199 of
    // 200, cut to 99. The highest level shows 100.
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(99, 1, 99)]
    [InlineData(100, 2, 0)]
    [InlineData(175, 2, 50)]
    [InlineData(449, 3, 99)]
    [InlineData(450, 4, 100)]
    [InlineData(10000, 4, 100)]
    public void The_level_is_calculated_from_the_experience(long exp, int level, int percent)
    {
        // The level 77 sent along is ignored in favour of the table.
        Player.SetExpData(new ExpModule { exp = exp, level = 77 });

        Assert.Equal((level, percent), (Player.Level, Player.ExpPercentage));
    }

    [Fact]
    public void Several_level_ups_count_as_one_until_the_player_has_seen_them()
    {
        Gain(120);
        // The first experience sets the starting level and does not count as a level-up.
        Assert.False(Player.IsLevelup);

        Gain(300);
        Gain(450);
        Assert.Equal((true, 2, 4), (Player.IsLevelup, Player.BeforeLevel, Player.Level));

        // Marks the level as seen, so BeforeLevel moves from 2 to 4.
        Player.CheckLevelup();
        Gain(460);
        Assert.Equal((false, 4), (Player.IsLevelup, Player.BeforeLevel));
    }

    [Fact]
    public void Listeners_are_called_in_their_order_after_all_changes_were_applied()
    {
        var heard = new List<string>();
        Player.SubScribe(player => heard.Add($"level {player.Level} of {player.Exp}"), Screen, UserData.Param.Level);
        Player.SubScribe(player => heard.Add($"any {player.Level}"), Screen);
        Player.SubScribe(_ => heard.Add("stamina"), Screen, UserData.Param.MaxStamina, UserData.Param.Stamina);
        Player.SubScribe(_ => heard.Add("nobody"), null);

        Gain(100);

        // The listener without a parameter is called once each for experience, level and maximum
        // stamina, and already sees level 2 the first time. The one without an owner is not
        // called.
        Assert.Equal(["any 2", "level 2 of 100", "any 2", "any 2", "stamina"], heard);
    }

    [Fact]
    public void Levels_beyond_the_table_have_the_limits_of_the_highest_one()
    {
        Gain(450);
        Assert.Equal((25, 6), (Player.MaxStamina, Player.MaxFollow));
    }

    static void Gain(long exp) => Player.SetExpData(new ExpModule { exp = exp });
}
