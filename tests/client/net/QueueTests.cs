/*
 * Tests how ServerAccessManager queues requests: one runs at a time, later calls wait, and the
 * screen is covered meanwhile. The tests start requests through Door, run frames until the queue
 * is empty, and compare m_log with the expected order of callbacks. Fail makes the server ask for
 * a repetition, add a notice or answer slowly.
 */
using System.Collections;
using kvo.server.hosting;

namespace kvo.client.tests.net;

public sealed class QueueTests : ServerTest
{
    readonly List<string> m_log = [];

    [Fact]
    public void Requests_run_one_at_a_time_in_the_order_of_the_calls()
    {
        Door.GetWallets(_ =>
        {
            m_log.Add($"wallets {IsCovered}");
            // The units already wait when this is called, so the prefs come behind them, although
            // the first callback asks for them.
            Door.GetPrefs(_ => m_log.Add("prefs"), null);
        }, null);
        var units = Door.GetUnits(_ => m_log.Add("units"), null)!;
        Assert.True(Door.IsConnecting);
        Until(() => !Door.IsConnecting);
        Assert.Equal(["wallets True", "units", "prefs"], m_log);
        Assert.True(units.IsDone);
        Assert.False(IsCovered);
    }

    [Fact]
    public void The_server_can_ask_for_the_same_request_again_before_any_other()
    {
        Fail(Fault.AskAgain, "wallet/all", times: 3);
        Door.GetWallets(_ => m_log.Add("wallets"), null);
        Door.GetUnits(_ => m_log.Add("units"), null);
        Until(() => !Door.IsConnecting);
        // Three demands to repeat the request still lead to one callback.
        Assert.Equal(["wallets", "units"], m_log);
    }

    [Fact]
    public void A_notice_is_shown_before_the_caller_gets_the_reply()
    {
        Fail(Fault.Notice);
        Door.GetWallets(_ => m_log.Add("wallets"), null);
        Until(() => Dialog == "cancelled");
        Assert.Empty(m_log);
        Assert.True(IsCovered);
        Press("Ok");
        Assert.Equal(["wallets"], m_log);
        Assert.False(IsCovered);
    }

    [Fact]
    public void Cleared_requests_do_not_call_back()
    {
        Fail(Fault.SlowAnswer(TimeSpan.FromMilliseconds(100)));
        var running = Door.GetWallets(_ => m_log.Add("wallets"), _ => m_log.Add("failed"))!;
        var waiting = Door.GetUnits(_ => m_log.Add("units"), _ => m_log.Add("failed"))!;
        bool wasCovered = false;
        // Clears the queue from inside a frame, while the slow reply is outstanding. The flag
        // shows that the cover was there before it went.
        Canvas.StartRoutine(ClearMeanwhile());
        Host.Frame();
        Assert.True(wasCovered);
        Assert.False(Door.IsConnecting);
        Assert.False(IsCovered);
        Assert.False(waiting.IsRunning);

        Door.GetPrefs(_ => m_log.Add("prefs"), null);
        // The cleared request may still be running when the queue is empty; waiting for it shows
        // that its late reply calls nobody.
        Until(() => !Door.IsConnecting && !running.IsRunning);
        Assert.Equal(["prefs"], m_log);
        Assert.False(IsCovered);

        IEnumerator ClearMeanwhile()
        {
            yield return null;
            wasCovered = IsCovered;
            Door.ClearTasks();
        }
    }

    [Fact]
    public void A_stored_battle_is_returned_unchanged()
    {
        // Has characters outside ASCII and an escaped line break, so a wrong encoding or a
        // resolved escape would show.
        const string text = """{"team":{"units":[{"cardId":1,"totalLevel":3}]},"名":"灯\n"}""";
        Door.PutBattleLog(7, "COMPLETE", 3, -1, -1, text, null, null);
        Door.GetBattleLogInfoAll(all => Door.GetBattleLogUrl(all.battleLogs.Single().log_file_name!,
            battle => Door.GetBattleLogData(battle.logUrl, m_log.Add, null), null), null);
        Until(() => m_log.Count == 1);
        Assert.Equal([text], m_log);
    }
}
