/*
 * Draws from the banners of the real tables and checks prices, chances, limits and refusals. The
 * constructor pays in stones before a test begins, and each test has its own game. TestGame seeds
 * its random numbers, which keeps runs alike, while the ranges in the tests leave room for chance
 * when tables or rules change.
 */
using kvo.api;
using kvo.server.players;

namespace kvo.server.tests.rules;

/// <summary>Draws with the game's own banners, which have to keep the promises in their texts.</summary>
public sealed class GachaRuleTests : IDisposable
{
    readonly TestGame m_game = TestGame.Real();

    /// <summary>
    /// Enough that the price does not stop a test: sixty festival draws alone take 30,000.
    /// </summary>
    public GachaRuleTests() => m_game.Arrange(call => call.Purse.Add(Resources.Stone, 100_000));

    [Fact]
    public void The_chances_shown_to_the_player_are_those_of_the_draw()
    {
        var odds = m_game.Ask<GetGachaProbabilitiesResponse200Data>(
            new KvoGetGachaProbabilitiesRequest("gacha.normal_1", true, false));
        // The shares add up to 100, in the order from the rarest to the most common.
        Assert.Equal([("rarity.SSR", "3.000%"), ("rarity.SR", "12.000%"), ("rarity.HR", "35.000%"),
            ("rarity.R", "50.000%")], odds.rarities!.Select(rarity => (rarity.rid!, rarity.p!)));

        var drawn = new Dictionary<string, int>();
        for (int i = 0; i < 1000; i++)
        {
            string rarity =
                RarityOf(m_game.Ask<DrawGachaResponse200Data>(
                    new KvoDrawGachaRequest("gacha.normal_1", 1)).main_prizes!.Single());
            drawn[rarity] = drawn.GetValueOrDefault(rarity) + 1;
        }
        // Of 1000 draws, 30, 120 and 500 are expected for these three.
        Assert.InRange(drawn["SSR"], 15, 50);
        Assert.InRange(drawn["SR"], 90, 155);
        Assert.InRange(drawn["R"], 450, 550);
    }

    [Fact]
    public void The_chances_of_items_are_listed_by_the_rarities_of_items()
    {
        var odds = m_game.Ask<GetGachaProbabilitiesResponse200Data>(
            new KvoGetGachaProbabilitiesRequest("gacha.friend", true, false));
        Assert.Equal(new HashSet<string> { "rarity.HR", "rarity.R", "rarity.C1" },
            odds.rarities!.Select(rarity => rarity.rid!).ToHashSet());
        // The shares are rounded texts, so their sum is compared to two places only.
        Assert.Equal(100, odds.rarities!.Sum(rarity => double.Parse(rarity.p!.TrimEnd('%'))), precision: 2);
    }

    [Fact]
    public void Ten_draws_cost_500_stones_and_the_last_one_is_SR_or_better()
    {
        // One round could meet the promise by luck, so it is checked thirty times.
        for (int i = 0; i < 30; i++)
        {
            int stones = m_game.Count(Resources.Stone), points = m_game.Count("wallet.point.gacha_pt");
            var draw = m_game.Ask<DrawGachaResponse200Data>(new KvoDrawGachaRequest("gacha.summer_10", 1));
            Assert.Equal(10, draw.main_prizes!.Length);
            Assert.Contains(RarityOf(draw.main_prizes[9]), (string[])["SR", "SSR"]);
            Assert.Equal((stones - 500, points + 10),
                (m_game.Count(Resources.Stone), m_game.Count("wallet.point.gacha_pt")));
            // A unit drawn again does not become a second entry of the player.
            Assert.Distinct(m_game.Player.Units.Select(unit => unit.card_id));
        }
    }

    [Fact]
    public void A_festival_draw_may_bring_extra_prizes()
    {
        int brought = Enumerable.Range(0, 60).Sum(_ => m_game.Ask<DrawGachaResponse200Data>(
            new KvoDrawGachaRequest("gacha.summer_10", 1)).rnd_extra_prizes!.Length);
        Assert.InRange(brought, 15, 75); // 7 of a hundred people, some of them with the same thing
        Assert.Empty(m_game.Ask<DrawGachaResponse200Data>(
            new KvoDrawGachaRequest("gacha.normal_10", 1)).rnd_extra_prizes!);
    }

    [Fact]
    public void The_price_of_a_draw_in_steps_starts_over_after_the_last_step()
    {
        var prices = new List<int>();
        for (int i = 0; i < 5; i++)
        {
            // The price is seen from the balance before and after the draw. There are four steps,
            // then the first price comes again.
            int stones = m_game.Count(Resources.Stone);
            m_game.Ask<DrawGachaResponse200Data>(new KvoDrawGachaRequest("gacha.snow", 1));
            prices.Add(stones - m_game.Count(Resources.Stone));
        }
        Assert.Equal([250, 400, 500, 500, 250], prices);

        // Still the changes of the fifth draw, since Count reads the purse without a request.
        string[] ids = [.. m_game.Changes!.limit!.Single().data!.Select(counter => counter.id!)];
        Assert.Equal(["gacha.snow", "gacha.snow.s-loop"], ids); // the client reads both together
    }

    [Fact]
    public void The_free_draw_is_available_again_at_five_in_the_morning()
    {
        var draw = new KvoDrawGachaRequest("gacha.normal_free", 1);
        m_game.Ask<DrawGachaResponse200Data>(draw);
        Assert.Equal("LIMIT_OVER_OF_GACHA_TRIES", m_game.Refusal(draw));
        // The clock starts at noon, so only 17 hours have gone by: the limit ends at a time of day
        // and not 24 hours after the draw.
        m_game.Clock.Set("2026-04-09 05:00:01");
        m_game.Ask<DrawGachaResponse200Data>(draw);
    }

    /// <summary>
    /// "invalid" is what Refusal returns for a reply without a word, here for zero draws and an
    /// unknown banner.
    /// </summary>
    [Theory]
    [InlineData("gacha.tutorial", 1, "NOT_QUALIFIED")]
    [InlineData("gacha.ticket_sr", 1, "NOT_ENOUGH_COST")]
    [InlineData("gacha.normal_1", 2, "TOO_LARGE_NUM_OF_TRIALS")]
    [InlineData("gacha.normal_1", 0, "invalid")]
    [InlineData("gacha.none", 1, "invalid")]
    public void Invalid_draws_are_refused_with_their_reason(string gacha, int times, string word) =>
        Assert.Equal(word, m_game.Refusal(new KvoDrawGachaRequest(gacha, times)));

    [Fact]
    public void A_box_can_be_opened_from_the_items_and_from_the_presents()
    {
        const string Box = "wallet.lootbox.kaji";
        Assert.Equal("NOT_ENOUGH_COST", m_game.Refusal(new KvoOpenLootBoxRequest("direct", Box, 0)));
        m_game.Give(Box, 1);
        Assert.NotEmpty(
            m_game.Ask<OpenLootBoxResponse200Data>(new KvoOpenLootBoxRequest("direct", Box, 0)).main_prizes!);
        Assert.Equal(0, m_game.Count(Box));

        // Boxes for which there is no room are put into one present.
        m_game.Arrange(call => call.Delivery.Post(Box, 3));
        // The three boxes share one present, so its number opens all three at once and is not
        // found afterwards.
        int no = m_game.Player.Presents.Single(present => present.Rid == Box).No;
        Assert.Equal(3,
            m_game.Ask<OpenLootBoxResponse200Data>(new KvoOpenLootBoxRequest("inbox", Box, no)).actual_exec_num);
        Assert.Equal("NOT_FOUND_MESSAGE", m_game.Refusal(new KvoOpenLootBoxRequest("inbox", Box, no)));
    }

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// Goes from the number in the prize's rid to the unit card and its rarity, so it suits only
    /// prizes that are units.
    /// </summary>
    string RarityOf(GachaPrizeResult prize) =>
        m_game.World.Data.Rarities[m_game.World.Data.UnitCards[Resources.NumberOf(prize.prize!.rid!)].rarityId].idName;
}
