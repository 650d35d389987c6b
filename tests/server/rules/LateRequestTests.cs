/*
 * Checks that requests arriving just after something ended are still accepted within a short grace
 * time. Requests maps the name of each case to a function that builds its request. Every case
 * prepares the player an hour before the end, builds the request, and sends it at ten seconds past
 * the end, where it must be refused, and then at two seconds past, where it must succeed.
 */
using kvo.api;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.server.tests.rules;

/// <summary>Requests that the player sends just before something ends, and that arrive after its end.</summary>
public sealed class LateRequestTests : IDisposable
{
    const string Box = "wallet.lootbox.kaji";

    static readonly Dictionary<string, Func<TestGame, RequestBasic>> Requests = new()
    {
        ["a festival's quest"] = static _ => new KvoStartQuestRequest(40601, new(new("unit_deck", 1), null, [])),
        ["a festival's growth"] = static _ => new KvoConfirmGrowCharaRequest(406),
        ["a festival's goods"] = static _ => new KvoExchangeShopItemRequest(4612, 1),
        ["a banner"] = static _ => new KvoDrawGachaRequest("gacha.frost_1", 1),
        ["a sale"] = static _ => new KvoExchangeShopItemRequest(114, 1),
        ["a present"] = static game =>
            new KvoOpenLootBoxRequest("inbox", Box, game.Player.Presents.Last(present => present.Rid == Box).No),
    };

    readonly TestGame m_game = TestGame.Real();

    [Theory]
    [InlineData("a festival's quest", "2026-04-15"), InlineData("a festival's growth", "2026-04-15")]
    [InlineData("a festival's goods", "2026-04-19"), InlineData("a banner", "2026-04-16")]
    [InlineData("a sale", "2026-04-20"), InlineData("a present", "2026-04-20")]
    public void What_ends_while_the_request_is_on_its_way_is_given_all_the_same(string what, string lastDay)
    {
        m_game.Clock.Set($"{lastDay} 04:00:00");
        m_game.Arrange(static call =>
        {
            // Times count in seconds, so from 04:00:00 this is 05:00:00 on the last day, the
            // moment from which both later clock times are measured.
            long end = call.Now + 60 * 60;
            call.Quests.Win(call.Data.Quests.GetData(10106)!, stars: 3, []);
            call.Purse.Add("wallet.point.stone", 1000);
            call.Purse.Add("wallet.event.kite_pt", 1000);
            call.Player.Periods.Put(new PeriodInfo("sales.114", new Period(call.Now, end), call.Now));
            call.Delivery.Post(Box, 1);
            call.Player.Presents.Change(call.Player.Presents.Last().No).ExpiresAt = end;
        });
        // Built only after Arrange, because the present's entry looks up the number of the box
        // posted there.
        var late = Requests[what](m_game);
        m_game.Clock.Set($"{lastDay} 05:00:10");
        // The refusal comes first, since it must leave everything as it was. A present opened
        // first, for instance, could not be opened again.
        m_game.Refusal(late);
        m_game.Clock.Set($"{lastDay} 05:00:02");
        m_game.Data(late);
    }

    public void Dispose() => m_game.Dispose();
}
