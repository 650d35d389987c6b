using ServerData;

namespace kvo.client.tests.player;

public sealed class LevelTests() : PlayerTest(
    Ranks(0, 100, 250, 450),
    Table(MasterDataTables.FILE_NAME_PLAYER_RANK_INFO,
        new PlayerRankInfoTable { table = [new() { staminaCap = 20, followCap = 5 },
        new() { staminaCap = 25, followCap = 6 }] }))
{
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(99, 1, 99)]
    [InlineData(100, 2, 0)]
    [InlineData(175, 2, 50)]
    [InlineData(449, 3, 99)]
    [InlineData(450, 4, 100)]
    [InlineData(10000, 4, 100)]
    public void The_level_follows_from_all_experience_and_the_bar_is_full_at_the_top(long exp, int level, int percent)
    {
        Player.SetExpData(new ExpModule { exp = exp, level = 77 });

        Assert.Equal((level, percent), (Player.Level, Player.ExpPercentage));
    }

    [Fact]
    public void Level_ups_add_up_until_the_player_has_seen_them_and_the_login_is_none()
    {
        Gain(120);
        Assert.False(Player.IsLevelup);

        Gain(300);
        Gain(450);
        Assert.Equal((true, 2, 4), (Player.IsLevelup, Player.BeforeLevel, Player.Level));

        Player.CheckLevelup();
        Gain(460);
        Assert.Equal((false, 4), (Player.IsLevelup, Player.BeforeLevel));
    }

    [Fact]
    public void Who_asks_for_a_change_hears_of_it_when_all_of_it_has_happened_in_the_order_of_asking()
    {
        var heard = new List<string>();
        Player.SubScribe(player => heard.Add($"level {player.Level} of {player.Exp}"), Screen, UserData.Param.Level);
        Player.SubScribe(player => heard.Add($"any {player.Level}"), Screen);
        Player.SubScribe(_ => heard.Add("stamina"), Screen, UserData.Param.MaxStamina, UserData.Param.Stamina);
        Player.SubScribe(_ => heard.Add("nobody"), null);

        Gain(100);

        Assert.Equal(["any 2", "level 2 of 100", "any 2", "any 2", "stamina"], heard);
    }

    [Fact]
    public void Higher_levels_than_the_table_tells_allow_what_the_highest_one_does()
    {
        Gain(450);
        Assert.Equal((25, 6), (Player.MaxStamina, Player.MaxFollow));
    }

    static void Gain(long exp) => Player.SetExpData(new ExpModule { exp = exp });
}
