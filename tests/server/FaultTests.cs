/*
 * Puts faults into the options of a running server and checks what a client gets: a status and
 * code, a broken connection, unreadable JSON, a delay or a new token. xunit makes a new instance
 * for each test case, so InitializeAsync gives each its own server and a client that is already
 * logged in. A fault is used up by the request it strikes, so tests add one just before the
 * request meant for it.
 */
using System.Diagnostics;
using kvo.api;
using kvo.server.hosting;

namespace kvo.server.tests;

public sealed class FaultTests : IAsyncLifetime
{
    LocalServer m_server = null!;
    TestClient m_client = null!;

    public async ValueTask InitializeAsync()
    {
        m_server = LocalServer.Start(new ServerOptions { MasterData = new SampleData() });
        m_client = new TestClient(m_server.Address);
        await m_client.LogIn();
    }

    public ValueTask DisposeAsync()
    {
        m_client.Dispose();
        m_server.Dispose();
        return ValueTask.CompletedTask;
    }

    /// <summary>
    /// The columns are the fault, the HTTP status and the code in ApiStatus. AskAgain and Notice
    /// arrive with status 200, so only the code tells them from a success.
    /// </summary>
    public static TheoryData<Fault, int, int> Refusals => new()
    {
        { Fault.Broken, 500, 0 },
        { Fault.Maintenance, 503, 90000001 },
        { Fault.ClientTooOld, 400, 90000009 },
        { Fault.AssetsChanged, 400, 90000010 },
        { Fault.AskAgain, 200, 10000001 },
        { Fault.Notice, 200, 10001 },
    };

    [Theory, MemberData(nameof(Refusals))]
    public async Task A_simulated_fault_can_give_a_reply_any_status(Fault fault, int status, int code)
    {
        m_server.Options.Faults.Add(fault);
        var request = new KvoGetWalletAllRequest(0);
        var reply = await m_client.Send(request);
        Assert.Equal(status, request.HttpStatusCode);
        // A missing reply or ApiStatus counts as 0, the value that the row for Broken expects.
        Assert.Equal(code, (reply?.ApiStatus as ApiStatus)?.code ?? 0);
        await m_client.Ask<GetWalletAllResponse200>(request); // it happens once
    }

    [Fact]
    public async Task Simulated_faults_can_interrupt_and_garble_replies()
    {
        foreach (var fault in (Fault[])[Fault.CutLine, Fault.CutReply, Fault.HalfReply])
        {
            m_server.Options.Faults.Add(fault);
            await Assert.ThrowsAsync<HttpRequestException>(() => m_client.Send(new KvoGetWalletAllRequest(0)));
        }
        m_server.Options.Faults.Add(Fault.Nonsense);
        // ThrowsAnyAsync also accepts subclasses; the JSON reader throws one of its own, which
        // ThrowsAsync would reject.
        await Assert.ThrowsAnyAsync<System.Text.Json.JsonException>(() => m_client.Send(new KvoGetWalletAllRequest(0)));
    }

    [Fact]
    public async Task A_simulated_fault_can_wait_for_a_certain_operation()
    {
        m_server.Options.Faults.Add(Fault.SlowAnswer(TimeSpan.FromMilliseconds(300)) with { Path = "wallet/all" });
        // This path doesn't match, so the fault has to stay in the queue for the wallet request.
        await m_client.Send(new KvoGetUnitAllRequest(0));
        Assert.False(m_server.Options.Faults.IsEmpty);
        var watch = Stopwatch.StartNew();
        await m_client.Send(new KvoGetWalletAllRequest(0));
        Assert.True(watch.ElapsedMilliseconds >= 300);
    }

    [Fact]
    public async Task After_a_new_token_the_old_one_is_still_valid()
    {
        string old = m_client.Token!;
        m_server.Options.Faults.Add(Fault.NewToken);
        await m_client.Ask<GetWalletAllResponse200>(new KvoGetWalletAllRequest(0));
        // The client has taken over the token from the reply by itself.
        Assert.NotEqual(old, m_client.Token);
        await m_client.Ask<GetWalletAllResponse200>(new KvoGetWalletAllRequest(0));
        m_client.Token = old;
        await m_client.Ask<GetWalletAllResponse200>(new KvoGetWalletAllRequest(0));
    }

    [Fact]
    public async Task After_new_content_every_player_has_to_log_in_again()
    {
        m_server.World.AssetVersion = "2";
        Assert.Equal(90000010,
            (await m_client.Ask<GetWalletAllResponse400>(new KvoGetWalletAllRequest(0))).status!.code);
        // Without a session the server must still answer with the code for new content, not with
        // another refusal.
        m_server.World.Accounts.ForgetSessions(); // as after a restart of the server
        Assert.Equal(90000010,
            (await m_client.Ask<GetWalletAllResponse400>(new KvoGetWalletAllRequest(0))).status!.code);
        await m_client.LogIn();
        await m_client.Ask<GetWalletAllResponse200>(new KvoGetWalletAllRequest(0));
    }
}
