/*
 * Checks how stamina comes back with time, from the last recovery time in the server's record and
 * the frames that run afterwards. Points already due are added when the data is set, while the
 * countdown texts change at a tick, so tests run Seconds before they read them.
 */
using ServerData;

namespace kvo.client.tests.player;

public sealed class StaminaTests : PlayerTest
{
    static DateTime Now => ClientTime.Now;

    public StaminaTests() : base(
        Ranks(0),
        Table(MasterDataTables.FILE_NAME_PLAYER_RANK_INFO,
            new PlayerRankInfoTable { table = [new() { staminaCap = 20 }] })) =>
        Player.SetExpData(new ExpModule());

    [Fact]
    public void Stamina_that_has_recovered_meanwhile_is_added_at_once()
    {
        // At the first tick, one second later, nearly a thousand seconds have passed.
        Player.SetStaminaData(Stamina(10, Now.AddSeconds(-998.5)));
        // 998.5 seconds contain three whole intervals of 300, so 10 becomes 13. The texts stay
        // empty until the first tick.
        Assert.Equal((13, "", ""), (Player.Stamina, Player.StaminaCountNext, Player.StaminaCountMax));

        Seconds(1);
        // About 99.5 seconds of the fourth interval are over, which leaves 200 whole ones. The
        // maximum is seven points away: 6 * 300 + 200 = 2000 seconds, or 33:20.
        Assert.Equal((13, "0:03:20", "0:33:20"), (Player.Stamina, Player.StaminaCountNext, Player.StaminaCountMax));

        Seconds(201);
        // The fourteenth point has just come, and six are missing: 5 * 300 + 299 = 1799 seconds.
        Assert.Equal((14, "0:04:59", "0:29:59"), (Player.Stamina, Player.StaminaCountNext, Player.StaminaCountMax));
    }

    [Theory]
    [InlineData(25, 20, 25)]    // more than comes back by itself
    [InlineData(10, 300, 10)]   // a point of this very moment still has to come
    [InlineData(10, 301, 11)]
    [InlineData(10, 1_000_000_000, 20)]
    public void Stamina_recovers_up_to_its_maximum(int held, int secondsAgo, int expected)
    {
        Player.SetStaminaData(Stamina(held, Now.AddSeconds(-secondsAgo)));
        Assert.Equal(expected, Player.Stamina);

        // The countdown shows dashes once nothing is left to recover, also for 25 of 20.
        Seconds(1);
        Assert.Equal(expected >= 20, Player.StaminaCountNext == "--:--:--");
    }

    [Fact]
    public void Stamina_without_a_last_time_recovers_from_now_on()
    {
        Player.SetStaminaData(new StaminaModule { stamina = 3, capacity = 20, recover_interval_sec = 60 });
        Seconds(62);
        Assert.Equal(4, Player.Stamina);

        // Without an interval nothing recovers, even though the last time is a day ago.
        Player.SetStaminaData(new StaminaModule { stamina = 3, capacity = 20, lasted_recover_at = Now.AddDays(-1) });
        Seconds(62);
        Assert.Equal(3, Player.Stamina);
    }

    [Fact]
    public void Potions_can_exceed_the_maximum_but_not_the_absolute_limit()
    {
        // The absolute limit is 999: 990 + 9 just fits and 990 + 10 doesn't.
        Player.SetStaminaData(Stamina(990, Now));
        Assert.True(Player.CanStaminaReceive(9));
        Assert.False(Player.CanStaminaReceive(10));
    }

    [Fact]
    public void A_countdown_that_is_not_shown_allocates_nothing()
    {
        int seconds = 0;
        Player.SetStaminaData(Stamina(1, Now));
        Player.SubScribe(_ => seconds++, Screen, UserData.Param.Stamina);
        // A warm-up, so that allocations made once at the start fall before the measurement. The
        // count is then reset.
        Seconds(3);
        seconds = 0;

        long before = GC.GetAllocatedBytesForCurrentThread();
        Seconds(10);
        Assert.Equal((10, 0), (seconds, GC.GetAllocatedBytesForCurrentThread() - before));
    }

    /// <summary>
    /// Runs frames for a number of seconds, and one more, because thirty frames are slightly less than a second.
    /// </summary>
    void Seconds(int count) => Frames(count * 30 + 1);

    static StaminaModule Stamina(int held, DateTime since) =>
        new()
        {
            stamina = held, capacity = 20, max_capacity = 999, recover_interval_sec = 300,
            lasted_recover_at = since
        };
}
