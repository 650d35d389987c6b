/*
 * Checks how stamina is spent, restored by potions, recovered over time and raised with the rank.
 * Arrange puts the player into a state directly through the server's own Stamina and Rank, and
 * requests or clock changes then act on it. Amounts are compared with the player's current
 * capacity and interval, so the tests hold when the game data change. Each test and each
 * InlineData row has its own game.
 */
using kvo.api;

namespace kvo.server.tests.rules;

public sealed class StaminaRuleTests : IDisposable
{
    readonly TestGame m_game = TestGame.Real();

    [Theory]
    [InlineData("ramune_s", 2, 10, 0)]
    [InlineData("ramune_m", 3, 0, 50)]
    [InlineData("ramune_l", 1, 0, 100)]
    public void Potions_restore_a_number_of_points_or_a_percentage_of_the_stamina(string potion, int count,
        int points, int percent)
    {
        // Empties the stamina, so that the potions have room and the final amount is exactly what
        // they restored.
        m_game.Arrange(call => call.Stamina.TryTake(call.Stamina.Amount));
        // Gives only the difference, so the player owns exactly count potions whatever the start
        // was, and one more is too many.
        m_game.Give($"wallet.potion.{potion}", count - m_game.Count($"wallet.potion.{potion}"));
        Assert.Equal("invalid", m_game.Refusal(new KvoRestoreStaminaByItemRequest(potion, count + 1)));
        m_game.Ask<RestoreStaminaByItemResponse200Data>(new KvoRestoreStaminaByItemRequest(potion, count));
        // The percentage is rounded down for each potion before multiplying: with a capacity of
        // 25, three potions of 50 percent give 3 * 12 = 36, not 37.
        Assert.Equal((count * (points + m_game.Player.Stamina.Value.capacity * percent / 100), 0),
            (m_game.Player.Stamina.Value.amount, m_game.Count($"wallet.potion.{potion}")));
    }

    /// <summary>The client has offered what fitted at that time.</summary>
    [Fact]
    public void A_point_that_has_recovered_meanwhile_does_not_make_a_potion_fail()
    {
        var potion = new KvoRestoreStaminaByItemRequest("ramune_s", 1);
        m_game.Give("wallet.potion.ramune_s", 2);
        // Leaves room for 8 points, too little for a potion of 10. With room for 9 it is accepted,
        // fills the stamina to max_capacity, and the surplus point is lost.
        m_game.Arrange(call => call.Stamina.Add(call.Stamina.Room - 8));
        Assert.Equal("EXCESSIVE_STAMINA", m_game.Refusal(potion));
        m_game.Arrange(call => call.Stamina.TryTake(1));
        m_game.Ask<RestoreStaminaByItemResponse200Data>(potion);
        Assert.Equal(m_game.Player.Stamina.Value.max_capacity, m_game.Player.Stamina.Value.amount);
    }

    [Theory, InlineData(0), InlineData(-20), InlineData(500)]
    public void A_new_rank_refills_the_stamina_and_keeps_what_was_above_the_maximum(int change)
    {
        int before = m_game.Player.Stamina.Value.capacity;
        Assert.Equal(before, m_game.Player.Stamina.Value.amount);

        m_game.Arrange(call => call.Stamina.Add(change));
        // Gains just what is missing to the threshold of rank 6, whatever experience the player
        // has.
        m_game.Arrange(call => call.Rank.Gain(call.Data.PlayerExperience.Table[6] - call.Player.Experience.Value.exp));
        int now = m_game.Player.Stamina.Value.capacity;
        Assert.True(now > before);
        // With 0 and -20 the new capacity wins. With 500 the larger old amount stays and nothing
        // is added to it.
        Assert.Equal(Math.Max(now, before + change), m_game.Player.Stamina.Value.amount);
    }

    [Fact]
    public void A_player_keeps_the_rank_that_takes_more_experience_in_a_new_version_and_gets_its_present_stamina()
    {
        var (rank, stamina) = (m_game.Player.Experience, m_game.Player.Stamina);
        m_game.Arrange(call => call.Rank.Gain(call.Data.PlayerExperience.Table[6] - rank.Value.exp));
        var (known, capacity) = (rank.Value.exp, stamina.Value.capacity);
        // Imitates a player saved under other tables: rank 6 with half the experience it takes
        // now, and a capacity 20 too high.
        m_game.Arrange(_ => (rank.Change().exp, stamina.Change().capacity) = (known / 2, capacity + 20));
        // An ordinary request is enough to correct both. The rank stays, and the experience is
        // lifted to its threshold.
        m_game.Ask<GetWalletAllResponse200Data>(new KvoGetWalletAllRequest(0));
        Assert.Equal((6, known, capacity), (rank.Value.level, rank.Value.exp, stamina.Value.capacity));
    }

    [Fact]
    public void Stamina_recovers_also_after_the_clock_was_ahead()
    {
        m_game.Clock.Set("2027-04-08 12:00:00");
        m_game.Arrange(call => call.Stamina.TryTake(call.Stamina.Amount));
        m_game.Clock.Set("2026-04-08 12:00:00");
        // Lets the server notice the earlier time before the wait begins. Recovery then counts
        // from here and not from a moment a year ahead.
        m_game.Ask<GetWalletAllResponse200Data>(new KvoGetWalletAllRequest(0));
        m_game.Clock.Pass(TimeSpan.FromSeconds(m_game.Player.Stamina.Value.recover_interval * 5));
        int amount = 0;
        m_game.Arrange(call => amount = call.Stamina.Amount);
        Assert.Equal(5, amount);
    }

    [Fact]
    public void A_point_can_be_spent_in_the_last_second_before_it_recovers_but_only_once()
    {
        m_game.Arrange(call => call.Stamina.TryTake(call.Stamina.Amount));
        int interval = m_game.Player.Stamina.Value.recover_interval;
        // The steps reach interval - 2, interval - 1, the same second again, 2 * interval - 2 and
        // 2 * interval - 1. A point taken one second early therefore does not shift the recovery
        // of the next.
        foreach (var (seconds, isThere) in ((int, bool)[])[(interval - 2, false), (1, true), (0, false),
            (interval - 1, false), (1, true)])
        {
            m_game.Clock.Pass(TimeSpan.FromSeconds(seconds));
            m_game.Arrange(call => Assert.Equal(isThere, call.Stamina.TryTake(1)));
        }
    }

    public void Dispose() => m_game.Dispose();
}
