/*
 * Checks how presents are created, opened, archived and listed. Presents come from the login
 * bonus, from Delivery.Post, or from Delivery.Give when the purse is full. Opening one delivers
 * its content and moves it to the history, which is limited in length. The tests arrange presents
 * directly through the rules and then read the player's lists or the answers to requests.
 */
using System.Text.Json;
using kvo.api;

namespace kvo.server.tests.rules;

public sealed class PresentRuleTests : IDisposable
{
    readonly TestGame m_game = TestGame.Real();

    [Fact]
    public void The_login_bonus_is_given_once_a_day_as_a_present()
    {
        var request = new KvoGetLoginBonusRequest(0);
        // Each triple is sheet, progress before and progress now. The first request of the day
        // moves both sheets from 0 to 1, and the second finds 1 before and after, so nothing more
        // is given.
        Assert.Equal([(1, 0, 1), (2, 0, 1)], Sheets());
        Assert.Equal([(1, 1, 1), (2, 1, 1)], Sheets());

        var presents =
            m_game.Ask<GetInboxListSeqStartResponse200Data>(new KvoGetInboxListSeqStartRequest("main", 20, 1)).items!;
        // The newest present comes first, so the reward of sheet 2 stands before that of sheet 1.
        Assert.Equal([("wallet.point.gold", 3000, "loginbonus.stamp_reward:2"),
            ("wallet.point.free_coin", 50, "loginbonus.stamp_reward:1")],
            presents.Select(present => (present.reward!.rid!, present.reward.val, present.tags!.Single())));

        // After a week the sheet for new players is complete, and the other one begins again.
        for (int day = 9; day <= 15; day++)
        {
            m_game.Clock.Set($"2026-04-{day:00} 05:00:00");
            Sheets();
        }
        // The loop adds seven logins to the first. Seven complete both sheets, and the eighth
        // starts sheet 2 again at 1. The loop has already made that step, so this request shows no
        // further progress.
        Assert.Equal([(2, 1, 1)], Sheets());

        (int, int, int)[] Sheets() =>
            [.. m_game.Ask<GetLoginBonusResponse200Data>(
                request).sheets!.Select(sheet => (sheet.sheet_id, sheet.prev_progress, sheet.progress))];
    }

    [Fact]
    public void Opened_presents_are_delivered_once_and_listed_in_the_history()
    {
        m_game.Arrange(call =>
        {
            call.Delivery.Post("wallet.point.gold", 10, "Hello");
            // Too much gold to fit into the wallet, so this present can't be opened.
            call.Delivery.Post("wallet.point.gold", 99_999_999);
        });
        int gold = m_game.Count("wallet.point.gold");
        int[] numbers = [.. m_game.Player.Presents.Select(present => present.No)];

        // One present is named twice, one is too large and 77 doesn't exist. The good one is
        // delivered once despite the others, and the duplicate gets no rejection.
        var opened = m_game.Ask<OpenInboxMultiMessageResponse200Data>(
            new KvoOpenInboxMultiMessageRequest("main", [numbers[0], numbers[0], numbers[1], 77]));
        Assert.Equal([numbers[0]], opened.successes!.Select(success => success.no));
        Assert.Equal([(numbers[1], "ASSET_CAPACITY_OVERFLOW"), (77, "NOT_FOUND")],
            opened.rejected_reasons!.Select(refused => (refused.no, refused.reason!)));
        Assert.Equal(gold + 10, m_game.Count("wallet.point.gold"));

        // Opening the same present later isn't refused, but its success is null.
        Assert.Null(
            m_game.Ask<OpenInboxMessageResponse200Data>(new KvoOpenInboxMessageRequest("main", numbers[0])).success);
        var history = m_game.Ask<GetInboxArchiveListSeqStartResponse200Data>(
            new KvoGetInboxArchiveListSeqStartRequest("history", 0, 20, 1)).items!;
        // The entry is JSON text. Single also proves that the rejected present has not reached the
        // history.
        using var item = JsonDocument.Parse(history.Single().item!);
        Assert.Equal("Hello", item.RootElement.GetProperty("message").GetString());
        Assert.Equal(m_game.World.Now.ToUnixTimeSeconds(), item.RootElement.GetProperty("recevie_at").GetInt64());
    }

    [Fact]
    public void Too_many_rewards_wait_in_presents_that_can_be_received()
    {
        const string Key = "wallet.ticket.cave_key"; // The player can have 99 of them.
        m_game.Arrange(static call =>
        {
            // Fills the purse to its limit first, so that none of the 250 keys fit. They are split
            // into presents of at most 99: 99 + 99 + 52.
            call.Purse.Add(Key, call.Purse.Room(Key));
            call.Delivery.Give(Key, 250);
        });
        Assert.Equal([99, 99, 52], m_game.Player.Presents.Select(static present => present.Count));
    }

    [Fact]
    public void The_history_contains_the_last_two_hundred_presents()
    {
        m_game.Arrange(static call =>
        {
            for (int i = 1; i <= 203; i++) call.Delivery.Post("wallet.point.gold", i);
            // Goes through a copy of the list, so that archiving can't disturb the loop.
            foreach (var present in call.Player.Presents.ToList()) call.Delivery.Archive(present);
        });
        // Of 203 presents the oldest three, with counts 1 to 3, are dropped. The rest stay with
        // the oldest first.
        Assert.Equal(Enumerable.Range(4, 200), m_game.Player.OpenedPresents.Select(static present => present.Count));
    }

    [Fact]
    public void Long_lists_of_presents_have_several_pages()
    {
        m_game.Arrange(call =>
        {
            // Each count is the present's position, which makes the order visible. The 45 presents
            // need pages of 20, 20 and 5.
            for (int i = 1; i <= 45; i++) call.Delivery.Post("wallet.point.gold", i);
        });
        var values = new List<int>();
        var first = m_game.Ask<GetInboxListSeqStartResponse200Data>(new KvoGetInboxListSeqStartRequest("main", 20, 1));
        values.AddRange(first.items!.Select(item => item.reward!.val));
        for (string? token = first.sequence_token; token != "";)
        {
            var next = m_game.Ask<GetInboxListSeqContinueResponse200Data>(new KvoGetInboxListSeqContinueRequest(token));
            values.AddRange(next.items!.Select(item => item.reward!.val));
            token = next.sequence_token;
        }
        // The inbox lists the newest present first, across the page borders too.
        Assert.Equal(Enumerable.Range(1, 45).Reverse(), values);
        Assert.Equal("invalid", m_game.Refusal(new KvoGetInboxListSeqContinueRequest("")));
        Assert.Equal("invalid", m_game.Refusal(new KvoGetInboxListSeqContinueRequest("-20|20")));
    }

    public void Dispose() => m_game.Dispose();
}
