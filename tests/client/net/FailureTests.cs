/*
 * Makes requests fail in different ways and checks what the player sees and what the queue of
 * requests does next. Fail sets up a fault for coming requests, Door sends them, Until runs the
 * game up to a condition, and m_log holds the callbacks in the order in which they ran. The
 * dialog's text tells which failure the client has recognised. Press answers it, with Ok to try
 * again where that is offered, or with Title to give up.
 */
using System.Collections;
using kvo.engine.web;
using kvo.server.hosting;

namespace kvo.client.tests.net;

public sealed class FailureTests : ServerTest
{
    readonly List<string> m_log = [];

    /// <summary>
    /// Fault, text of the dialog, and whether it offers to try again. The texts are those of
    /// NetTest filled in: status 400 with code 77 gives "status 400 code 77", while a cut line has
    /// no HTTP status and gives "status 0".
    /// </summary>
    public static TheoryData<Fault, string, bool> Faults => new()
    {
        { Fault.CutLine, "status 0", true },
        { Fault.Nonsense, "unknown error", false },
        { Fault.Broken, "status 500", false },
        { Fault.Broken with { Status = 400, Code = 77 }, "status 400 code 77", false },
        { Fault.Maintenance, "Kvo is closed", false },
        { Fault.AssetsChanged, "new assets", false },
    };

    [Theory, MemberData(nameof(Faults))]
    public void A_failed_request_calls_back_and_then_asks_the_player_what_to_do(Fault fault, string text, bool canRetry)
    {
        Fail(fault);
        Door.GetWallets(_ => m_log.Add("wallets"), _ => m_log.Add("failed"));
        Door.GetUnits(_ => m_log.Add("units"), null);
        Until(() => Dialog != "");
        Assert.Equal(text, Dialog);
        Assert.Equal(canRetry, OffersRetry);
        Assert.Equal(["failed"], m_log);
        Assert.True(IsCovered);

        // For these two texts Ok leads to the title. In the dialog for connection errors Ok stands
        // for trying again, so Title is pressed there.
        Press(text is "new assets" or "Kvo is closed" ? "Ok" : "Title");
        Until(() => NowScene == SceneType.Title && !Door.IsConnecting);
        Assert.False(IsCovered);
        // Calls behind a refused request are dropped, those behind a lost one are only delayed.
        Assert.Equal(canRetry ? ["failed", "units"] : ["failed"], m_log);
    }

    [Fact]
    public void An_incomplete_reply_counts_as_a_failure()
    {
        Fail(Fault.HalfReply);
        Door.GetWallets(_ => m_log.Add("wallets"), null);
        Until(() => Dialog != "");
        // Whether the first half of the reply arrives depends on chance.
        Assert.Contains(Dialog, (string[])["unknown error", "status 0"]);
        Assert.Empty(m_log);
    }

    [Fact]
    public void A_repeated_request_is_sent_before_all_waiting_ones()
    {
        Fail(Fault.CutLine);
        Door.GetWallets(_ => m_log.Add("wallets"), _ => m_log.Add("failed"));
        Door.GetUnits(_ => m_log.Add("units"), null);
        Until(() => Dialog != "");
        Press("Ok");
        Until(() => !Door.IsConnecting);
        Assert.Equal(["failed", "wallets", "units"], m_log);
        Assert.False(IsCovered);
        Assert.Equal(SceneType.Home, NowScene);
    }

    [Fact]
    public void After_a_lost_reply_a_purchase_is_not_paid_twice()
    {
        int before = Stones;
        WebRequest.HoldsTime = false;
        Fail(Fault.LostReply);
        var stone = new cWalletData(new cWalletTemplate { category = "point", name = "stone" }, 0);
        Door.RestoreStamina(stone, 1, _ => m_log.Add("restored"), null);
        Host.Frame();
        // Waits without running frames until the server has taken the payment, so that the reply
        // is lost after the purchase has taken effect. Otherwise the repeated request might be the
        // first to pay, and the test would prove nothing.
        SpinWait.SpinUntil(() => Stones < before, TimeSpan.FromSeconds(10));
        Until(() => Dialog == "status 0");

        WebRequest.HoldsTime = true;
        Press("Ok");
        Until(() => !Door.IsConnecting);
        Assert.Equal(["restored"], m_log);
        // One payment is 50; a second one for the repeated request would leave before - 100.
        Assert.Equal(before - 50, Stones);
    }

    [Fact]
    public void A_guest_whose_host_has_left_is_told_so_also_by_a_recorded_battle()
    {
        // HostTrouble is static, so the finally block takes it back; otherwise it would still be
        // set for later tests.
        ClientSettings.HostTrouble = static () => eMessage.HOST_NOT_REACHED;
        try
        {
            // Nobody answers at this port.
            Door.GetBattleLogData("http://127.0.0.1:1/battle", null, null);
            Until(() => Dialog != "");
            Assert.Equal("no host", Dialog);
            Assert.True(OffersRetry);
        }
        finally { ClientSettings.HostTrouble = null; }
    }

    [Fact]
    public void On_the_way_to_the_title_nothing_more_is_asked()
    {
        // The second fault is a trap: if the units were sent after all, they would fail with it
        // and open another dialog.
        Fail(Fault.Broken, times: 2);
        Canvas.StartRoutine(AskTwice());
        Until(() => Dialog != "");
        Press("Title");
        Assert.Equal(["refused"], m_log);
        Until(() => NowScene == SceneType.Title && !SceneChanger.Instance.IsChanging);
        Assert.Equal("", Dialog);

        // Removes the fault that the unsent request has left over, because the wallets below would
        // run into it.
        Server.Options.Faults.Clear();
        Call(Door.GetWallets(_ => m_log.Add("wallets"), null));
        Assert.Equal(["refused", "wallets"], m_log);

        IEnumerator AskTwice()
        {
            yield return Door.GetWallets(null, null);
            yield return Door.GetUnits(null, _ => m_log.Add("refused"));
        }
    }

    [Fact]
    public void An_outdated_client_can_only_be_updated()
    {
        Fail(Fault.ClientTooOld);
        Door.GetWallets(_ => m_log.Add("wallets"), null);
        // Ok doesn't get rid of this dialog: it comes back, the cover stays and the caller gets no
        // reply.
        for (int i = 0; i < 2; i++)
        {
            Until(() => Dialog == "new client");
            Press("Ok");
        }
        Assert.True(IsCovered);
        Assert.Empty(m_log);
    }

    [Fact]
    public void When_the_session_has_ended_the_player_logs_in_again()
    {
        Server.World.Accounts.ForgetSessions();
        Configuration.ApiKeyExtra["x-qz-token"] = "old";
        Door.GetWallets(null, null);
        Until(() => Dialog == "logged out");
        Press("Ok");
        Until(() => NowScene == SceneType.Title && !SceneChanger.Instance.IsChanging);
        LogIn();
        Call(Door.GetWallets(_ => m_log.Add("wallets"), null));
        Assert.Equal(["wallets"], m_log);
    }

    [Fact]
    public void The_dialog_after_a_failure_stays_until_it_is_answered()
    {
        Fail(Fault.Broken);
        // An exception in the caller's own callback must not keep the dialog from opening.
        Door.GetWallets(null, static _ => throw new InvalidOperationException("the caller has a fault of its own"));
        Until(static () =>
        {
            ((TestScene)SceneChanger.Instance.GetNowScene()).BeginStateChange();
            return Dialog != "";
        });
        Assert.True(WindowPageManager.Instance.BackAction());
        Frames(10);
        Assert.Equal("status 500", Dialog);

        // The home state of the request ends, and the next one opens its page.
        WindowPageManager.Instance.ClosePage(0);
        // Closing the page from outside doesn't count as an answer: the dialog vanishes and then
        // opens again.
        Until(() => Dialog == "");
        Until(() => Dialog == "status 500");
        var page = WindowPageManager.Instance.CreateEmptyWindow<StatePage>("State");
        page.Setup(0);
        WindowPageManager.Instance.OpenPage(page, page.GetPageBaseHierarchy(), WindowPageManager.Adjunct.None,
            WindowPageController.ParentType.State, immediately: false);
        Frames(30);
        Assert.NotNull(SceneObject.FindAnywhere<WindowConnectionErrorPopupPage>());

        // A change of scenes removes the dialog, and the next scene isn't covered.
        SceneChanger.Instance.MoveScene(SceneType.Home);
        Until(() => !SceneChanger.Instance.IsChanging);
        Assert.False(Door.IsConnecting);
        Assert.False(IsCovered);
    }

    [Fact]
    public void The_log_contains_no_passwords_and_tokens()
    {
        var log = new List<string>();
        Log.Written += Keep;
        // Both requests get the fault. Then the queue is emptied and a new login made, so that the
        // next fault starts afresh. The wait also ends with an empty queue, for a fault that opens
        // no dialog.
        foreach (var fault in (Fault[])[Fault.Nonsense, Fault.HalfReply, Fault.Broken, Fault.CutLine, Fault.NewToken])
        {
            foreach (var path in (string[])["auth/login/credential", "wallet/all"]) Fail(fault, path);
            Door.LoginByClientCredential(ClientCredential.Load()!, "handshake", null, null);
            Door.GetWallets(null, null);
            Until(() => Dialog != "" || !Door.IsConnecting);
            Door.ClearTasks();
            SceneChanger.Instance.MoveScene(SceneType.Title);
            Until(() => !SceneChanger.Instance.IsChanging);
            LogIn();
        }
        Log.Written -= Keep;

        // Proves that requests were logged at all; with an empty log the checks below would pass
        // without meaning.
        Assert.Contains(log, static text => text.Contains("auth/login/credential"));
        var credential = ClientCredential.Load()!;
        foreach (var secret in (string[])[credential.Id, credential.Password, Configuration.Password!.Restore(),
            Configuration.ApiKeyExtra["x-qz-token"], ClientSettings.Protection.PassPhrase])
            Assert.DoesNotContain(log, text => text.Contains(secret, StringComparison.OrdinalIgnoreCase));

        void Keep(LogLevel level, string text) => log.Add(text);
    }

    /// <summary>
    /// Reads the server's own count through the session of the current token, not the client's
    /// wallet, which can't know of a payment whose reply was lost.
    /// </summary>
    int Stones
    {
        get
        {
            int count = 0;
            Server.World.Arrange(Server.World.FindSession(Configuration.ApiKeyExtra["x-qz-token"])!.Player,
                call => count = call.Purse.Count("wallet.point.free_coin"));
            return count;
        }
    }
}

public sealed class StatePage : cStateBasePage<int>;
