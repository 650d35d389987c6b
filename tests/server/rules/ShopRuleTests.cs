/*
 * Checks buying and exchanging against a game from TestGame.Real(). A test gives the player the
 * currency with Give or Arrange, moves the clock if a limit depends on time, sends the request,
 * and then compares balances. Ask stands for requests that must succeed, while Refusal returns the
 * word with which the server declined. xUnit creates the class anew for each test and each
 * InlineData row and disposes of it afterwards, so purchases and clock changes do not carry over,
 * but within a test the order of calls matters.
 */
using kvo.api;
using kvo.database;
using kvo.server.players;

namespace kvo.server.tests.rules;

public sealed class ShopRuleTests : IDisposable
{
    const int Fireflies = 103; // 1500 gold, ten a week

    readonly TestGame m_game = TestGame.Real();

    [Fact]
    public void Limited_goods_are_sold_out_until_the_next_week()
    {
        m_game.Give(Resources.Gold, 100_000);
        int gold = m_game.Count(Resources.Gold);
        // Seven at 1500 gold cost 10,500.
        m_game.Ask<ExchangeShopItemResponse200Data>(new KvoExchangeShopItemRequest(Fireflies, 7));
        Assert.Equal((gold - 10_500, 7), (m_game.Count(Resources.Gold), m_game.Count("wallet.unit_exp.firefly_m")));
        Assert.Equal(7, m_game.Changes!.limit!.Single().data!.Single(counter => counter.id == "shop.103").times);

        // 7 + 4 = 11 exceeds the ten of this week. There is gold enough for four more, so only the
        // limit can be the reason, and the refusal must not cost anything.
        Assert.Equal("invalid", m_game.Refusal(new KvoExchangeShopItemRequest(Fireflies, 4)));
        Assert.Equal(gold - 10_500, m_game.Count(Resources.Gold));
        m_game.Clock.Set("2026-04-12 05:00:01"); // Sunday
        // Buying the full ten proves that the counter starts again at zero, not just that three
        // were left.
        m_game.Ask<ExchangeShopItemResponse200Data>(new KvoExchangeShopItemRequest(Fireflies, 10));
    }

    /// <summary>
    /// A quantity below one is refused as invalid before anything is paid, whereas goods that exist
    /// but cost more than the new player has get the currency word.
    /// </summary>
    [Theory, InlineData(Fireflies, 0, "invalid"), InlineData(Fireflies, -1, "invalid"), InlineData(1, 1, "invalid"),
        InlineData(2101, 1, "NOT_ENOUGH_CURRENCY")]
    public void Invalid_purchases_are_refused_with_their_reason(int goods, int quantity, string word) =>
        Assert.Equal(word, m_game.Refusal(new KvoExchangeShopItemRequest(goods, quantity)));

    [Fact]
    public void A_limit_for_a_festival_is_not_reset_when_the_month_changes()
    {
        const int Ticket = 4802; // once, from the 25th on
        m_game.Give("wallet.event.misoka_pt", 2000);
        (string, bool)[] days = [("2026-04-27", true), ("2026-05-02", false), ("2026-05-27", true)];
        // 27 April and 2 May lie in the same period from the 25th to the 24th, so the second
        // purchase is refused although the month has changed. 27 May lies in the next period. The
        // points pay for both purchases, so the refusal comes from the limit.
        foreach (var (now, isSold) in days)
        {
            m_game.Clock.Set($"{now} 12:00:00");
            if (isSold) m_game.Ask<ExchangeShopItemResponse200Data>(new KvoExchangeShopItemRequest(Ticket, 1));
            else Assert.Equal("invalid", m_game.Refusal(new KvoExchangeShopItemRequest(Ticket, 1)));
        }
    }

    [Fact]
    public void Goods_that_the_player_already_owns_can_not_be_bought()
    {
        const int SummerClothes = 4101, KeyOfKaji = 1107;
        // One purchase takes 600 of the 1200 points. The rest would pay for a second, so the
        // refusal is due to owning the clothes.
        m_game.Give("wallet.event.summer_pt", 1200);
        m_game.Ask<ExchangeShopItemResponse200Data>(new KvoExchangeShopItemRequest(SummerClothes, 1));
        Assert.Equal("invalid", m_game.Refusal(new KvoExchangeShopItemRequest(SummerClothes, 1)));
        Assert.Equal(600, m_game.Count("wallet.event.summer_pt"));

        // Here the player gets the key by delivery and not from the shop, so ownership has to be
        // checked in the inventory and not in the purchase counters.
        m_game.Arrange(call =>
        {
            call.Purse.Add(Resources.Seeds, 20);
            call.Delivery.GiveUnit(3);
            call.Delivery.Give("item.exskill_key.3-2", 1);
        });
        Assert.Equal("invalid", m_game.Refusal(new KvoExchangeShopItemRequest(KeyOfKaji, 1)));
    }

    [Fact]
    public void Fruits_awaken_only_units_of_their_rarity_and_class()
    {
        m_game.Give("item.spapp.sr", 1);
        int haru = m_game.Player.Units.Single(unit => unit.card_id == 1).instance_id,
            suzu = m_game.Player.Units.Single(unit => unit.card_id == 2).instance_id;
        // The only fruit must survive this refusal, because the next request spends it. Once it is
        // gone, the same request for the right unit fails for lack of currency.
        Assert.Equal("INVALID_TARGET", m_game.Refusal(new KvoExchangeUnitAwakingPtRequest(1409, suzu)));
        m_game.Ask<ExchangeUnitAwakingPtResponse200Data>(new KvoExchangeUnitAwakingPtRequest(1409, haru));
        Assert.Equal((1, 0), (m_game.Player.Units.Find(haru)!.upa!.all_pt, m_game.Count("item.spapp.sr")));
        Assert.Equal("NOT_ENOUGH_CURRENCY", m_game.Refusal(new KvoExchangeUnitAwakingPtRequest(1409, haru)));
    }

    [Fact]
    public void A_ticket_buys_the_unit_that_the_player_chooses()
    {
        const string Ticket = "wallet.sel_ticket.sr_first";
        // The goods are looked up by their price, so the test does not depend on ids. More than
        // one is needed, or there would be no choice to test.
        var offered = m_game.World.Data.Shop.table.Where(
            goods => $"wallet.{goods.price_category}.{goods.price_name}" == Ticket).ToList();
        Assert.True(offered.Count > 1);

        m_game.Give(Ticket, 1);
        // Takes the last of the offers, so that a server which hands out the first one regardless
        // would fail.
        m_game.Ask<ExchangeShopItemResponse200Data>(new KvoExchangeShopItemRequest(offered[^1].id, 1));
        Assert.Equal(($"unit.{m_game.Player.Units.Last().card_id}", 0),
            (offered[^1].shopItems.Rewards[0].Id(), m_game.Count(Ticket)));
        Assert.Equal("NOT_ENOUGH_CURRENCY", m_game.Refusal(new KvoExchangeShopItemRequest(offered[0].id, 1)));
    }

    [Fact]
    public void A_ticket_buys_only_once_even_with_many_requests_at_the_same_time()
    {
        const string Ticket = "wallet.sel_ticket.sr_first";
        var goods = m_game.World.Data.Shop.table.First(
            static goods => $"wallet.{goods.price_category}.{goods.price_name}" == Ticket);
        m_game.Give(Ticket, 1);
        int bought = 0;
        // Sends the requests to the world directly and counts the successes, since 49 of 50 are
        // expected to fail. The lambda runs on several threads, hence the interlocked counter.
        Parallel.For(0, 50, _ =>
        {
            if (m_game.World.Ask(new KvoExchangeShopItemRequest(goods.id, 1), m_game.Session).Status == 200)
                Interlocked.Increment(ref bought);
        });
        Assert.Equal((1, 0), (bought, m_game.Count(Ticket)));
    }

    [Fact]
    public void Each_new_rank_opens_a_sale_for_one_day()
    {
        const int Party = 114;
        // The first quests have raised the player's rank before.
        m_game.Clock.Pass(TimeSpan.FromHours(25));
        // 25 hours are longer than the one day of a sale, so whatever an earlier rank opened has
        // ended.
        Assert.Equal("invalid", m_game.Refusal(new KvoExchangeShopItemRequest(Party, 1)));
        Rise();
        // A missing period counts as 0 seconds and fails the comparison with 86,400.
        Assert.Equal(TimeSpan.FromDays(1).TotalSeconds, m_game.Player.Periods.Find("sales.114")!.period is { } sale
            ? sale.end_at - sale.start_at : 0);
        m_game.Ask<ExchangeShopItemResponse200Data>(new KvoExchangeShopItemRequest(Party, 1));
        Assert.Equal("invalid", m_game.Refusal(new KvoExchangeShopItemRequest(Party, 1)));
        // This sale is left to run out unused. The next rise must open another one, in which the
        // party can be bought again despite the earlier purchase.
        Rise();
        m_game.Clock.Pass(TimeSpan.FromHours(25));
        Assert.Equal("invalid", m_game.Refusal(new KvoExchangeShopItemRequest(Party, 1)));
        Rise();
        m_game.Ask<ExchangeShopItemResponse200Data>(new KvoExchangeShopItemRequest(Party, 1));

        // The experience must suffice for at least one new rank at each call, or no sale opens.
        void Rise() => m_game.Arrange(static call => call.Delivery.Give("wallet.instant.pexp", 1000));
    }

    [Fact]
    public void Abilities_can_be_rewards() =>
        Assert.Equal(Resources.Ability(15), new cReward("attachable", "15", 1).Id());

    public void Dispose() => m_game.Dispose();
}
