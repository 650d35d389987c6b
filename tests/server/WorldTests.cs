/*
 * Checks, through a real local server, how requests are repeated, refused, protected and stored,
 * whatever the operation. xUnit makes a new instance for each test, so InitializeAsync gives each
 * one its own server, clock and logged-in client. The tests mostly name the expected status by the
 * reply type passed to Ask. Several then compare Stones with SampleData.Stones, where a single
 * purchase costs 50, to see how often a purchase was really carried out.
 */
using System.Net;
using kvo.api;
using kvo.server.hosting;

namespace kvo.server.tests;

/// <summary>What all operations have in common.</summary>
public sealed class WorldTests : IAsyncLifetime
{
    readonly TestClock m_clock = new();
    LocalServer m_server = null!;
    TestClient m_client = null!;

    public async ValueTask InitializeAsync()
    {
        m_server = LocalServer.Start(new ServerOptions { MasterData = new SampleData(), Clock = m_clock });
        m_client = new TestClient(m_server.Address);
        await m_client.LogIn();
    }

    public ValueTask DisposeAsync()
    {
        m_client.Dispose();
        m_server.Dispose();
        return ValueTask.CompletedTask;
    }

    [Fact]
    public async Task A_repeated_request_gets_the_same_reply_and_is_carried_out_once()
    {
        var first =
            await m_client.Ask<RestoreStaminaByCoinResponse200>(new KvoRestoreStaminaByCoinRequest(1), requestId: "a");
        // The hour lets the two replies differ in time, while the balance in them has to stay the
        // same.
        m_clock.Pass(TimeSpan.FromHours(1));
        var second =
            await m_client.Ask<RestoreStaminaByCoinResponse200>(new KvoRestoreStaminaByCoinRequest(1), requestId: "a");

        Assert.Equal(StonesIn(first.sync), StonesIn(second.sync));
        Assert.Equal(first.timesync + 3600, second.timesync); // the clock is no part of the stored reply
        Assert.Equal(SampleData.Stones - 50, await Stones());
    }

    [Fact]
    public async Task After_a_lost_reply_the_repeated_request_is_not_carried_out_again()
    {
        var request = new KvoRestoreStaminaByCoinRequest(1);
        // The fault applies to the path of this one operation, so the wallet requests below still
        // get replies.
        m_server.Options.Faults.Add(Fault.LostReply with { Path = request.API });
        Task lost;
        // A second client in the same session, because leaving this block disposes it and thereby
        // cancels the request that still waits.
        using (var client = new TestClient(m_server.Address) { Token = m_client.Token, Password = m_client.Password })
        {
            lost = client.Send(request, requestId: "a");
            // Polls through the other client until the purchase shows in the balance, so that the
            // cancellation comes after it. A request that ends early also stops the loop.
            while (!lost.IsCompleted && await Stones() == SampleData.Stones) { }
        }
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => lost);
        await m_client.Ask<RestoreStaminaByCoinResponse200>(new KvoRestoreStaminaByCoinRequest(1), requestId: "a");
        Assert.Equal(SampleData.Stones - 50, await Stones());
    }

    [Fact]
    public async Task A_late_repetition_is_not_paid_twice_and_its_id_is_refused_for_other_operations()
    {
        await m_client.Ask<RestoreStaminaByCoinResponse200>(new KvoRestoreStaminaByCoinRequest(1), requestId: "a");
        await m_client.Ask<GetWalletAllResponse400>(new KvoGetWalletAllRequest(0), requestId: "a");
        // Seventy requests with ids of their own come between; the repeated purchase then gets
        // 400, neither the old reply nor a second payment.
        for (int i = 0; i < 70; i++)
            await m_client.Ask<UpdateSocialUserTextResponse200>(
                new KvoUpdateSocialUserTextRequest("player.bio", $"{i}"), requestId: $"{i}");
        await m_client.Ask<RestoreStaminaByCoinResponse400>(new KvoRestoreStaminaByCoinRequest(1), requestId: "a");
        Assert.Equal(SampleData.Stones - 50, await Stones());
    }

    [Fact]
    public async Task A_refused_request_changes_nothing()
    {
        var deck = new Composition("unit_deck", 1, "Mine", ["0:999"]);
        var refused = await m_client.Ask<UpdateCompositionResponse422>(new KvoUpdateCompositionRequest(deck));
        Assert.Equal("SLOT_NOT_FILLED", refused.data!.rejected_reason);
        Assert.Equal("",
            (await m_client.Ask<GetCompositionListBySectionResponse200>(
                new KvoGetCompositionListBySectionRequest("unit_deck"))).data!.compositions![0].label);

        // Neither zero nor a negative count may move the balance, in either direction.
        await m_client.Ask<RestoreStaminaByCoinResponse400>(new KvoRestoreStaminaByCoinRequest(0));
        await m_client.Ask<RestoreStaminaByCoinResponse400>(new KvoRestoreStaminaByCoinRequest(-1));
        Assert.Equal(SampleData.Stones, await Stones());
    }

    [Fact]
    public async Task An_operation_without_a_rule_answers_with_maintenance()
    {
        var reply = await m_client.Ask<GetVipInfoResponse503>(new KvoGetVipInfoRequest(0));
        Assert.Equal(90000001, reply.status!.code);
        Assert.Equal("MAINTENANCE", reply.data!.maintenance!.mode);
    }

    [Theory, InlineData(false, ""), InlineData(true, "BEFORE_DOWNLOAD")]
    public async Task The_server_can_say_that_the_game_is_not_open_yet(bool isBefore, string mode)
    {
        // The state is set when a server starts, so this test needs its own. The client asks
        // without a login.
        using var server = LocalServer.Start(
            new ServerOptions { MasterData = new SampleData(), IsBeforeDownload = isBefore });
        using var client = new TestClient(server.Address);
        var reply = await client.Ask<CheckMaintenanceResponse200>(new KvoCheckMaintenanceRequest("play_store", "", ""));
        Assert.Equal(mode, reply.data!.mode);
    }

    [Fact]
    public async Task Requests_without_a_valid_token_are_refused()
    {
        string token = m_client.Token!;
        // Swaps each occurrence of the first character for another, so the result surely differs:
        // "3a3" becomes "0a0", and "0a0" becomes "1a1".
        m_client.Token = token.Replace(token[0], token[0] == '0' ? '1' : '0');
        await m_client.Ask<GetWalletAllResponse400>(new KvoGetWalletAllRequest(0));

        m_client.Token = token;
        await m_client.LogIn(); // ends the session before
        string newToken = m_client.Token!;
        // Only the token goes back to the old one. That the new one works afterwards shows that
        // the refusal was due to the token.
        m_client.Token = token;
        await m_client.Ask<GetWalletAllResponse400>(new KvoGetWalletAllRequest(0));
        m_client.Token = newToken;
        await m_client.Ask<GetWalletAllResponse200>(new KvoGetWalletAllRequest(0));
    }

    [Theory]
    [InlineData("127.0.0.1", null, HttpStatusCode.NotFound), InlineData("localhost", null, HttpStatusCode.NotFound)]
    [InlineData("[::1]", null, HttpStatusCode.NotFound), InlineData("page.example", null, HttpStatusCode.Forbidden)]
    [InlineData("localhost", "http://page.example", HttpStatusCode.Forbidden)]
    public async Task Games_on_this_machine_get_an_answer_and_pages_in_a_browser_do_not(
        string host, string? origin, HttpStatusCode status)
    {
        using var http = new HttpClient();
        // The address asked for does not exist, so 404 means that the request passed the check of
        // Host and Origin, and 403 that it was stopped there.
        var request = new HttpRequestMessage(HttpMethod.Get, $"{m_server.Address}missing");
        request.Headers.Host = host;
        if (origin != null) request.Headers.Add("Origin", origin);
        using var reply = await http.SendAsync(request, TestContext.Current.CancellationToken);
        Assert.Equal(status, reply.StatusCode);
    }

    [Fact]
    public async Task A_login_that_is_sent_again_is_refused_for_the_same_reason()
    {
        string token = (await m_client.Ask<HandshakeResponse200>(new KvoHandshakeRequest(1_700_000_000))).data!.token!;
        var login = new KvoLoginByClientCredentialRequest(
            "play_store", m_client.CredentialId, "wrong", "cl.play_store.app.n", "1.0.0", "1", token);
        for (int i = 0; i < 2; i++)
        {
            // Send is used because it does not throw on a refusal but leaves the status in the
            // request.
            await m_client.Send(login, requestId: "a");
            Assert.Equal(401, login.HttpStatusCode);
        }
    }

    [Fact]
    public async Task While_nothing_can_be_stored_requests_get_no_reply_and_can_be_sent_again()
    {
        // SQLite now refuses to write, while reading still works. The server then breaks off
        // without a reply, which the client sees as HttpRequestException.
        m_server.World.Store.Run("pragma query_only = on");
        var purchase = new KvoRestoreStaminaByCoinRequest(1);
        await Assert.ThrowsAsync<HttpRequestException>(() => m_client.Send(purchase, requestId: "a"));
        Assert.NotNull(m_server.World.Trouble);
        string token = (await m_client.Ask<HandshakeResponse200>(new KvoHandshakeRequest(1_700_000_000))).data!.token!;
        var login = new KvoLoginByClientCredentialRequest("play_store", m_client.CredentialId,
            m_client.CredentialPassword, "cl.play_store.app.n", "1.0.0", "1", token);
        await Assert.ThrowsAsync<HttpRequestException>(() => m_client.Send(login, requestId: "b"));

        m_server.World.Store.Run("pragma query_only = off");
        // The same id is carried out now, so the failed attempt was not remembered as done.
        await m_client.Ask<RestoreStaminaByCoinResponse200>(purchase, requestId: "a");
        Assert.Null(m_server.World.Trouble);
        Assert.Equal(SampleData.Stones - 50, await Stones());
        // Comes after the balance, because a login ends the session before and Ask does not take
        // over the new access token. The handshake token has survived the failed attempt.
        await m_client.Ask<LoginByClientCredentialResponse200>(login, requestId: "b");
    }

    [Fact]
    public async Task A_signed_body_is_accepted_only_once()
    {
        using var rsa = new api.protection.RsaCrypt(new api.protection.ProtectionSettings());
        var request = new KvoHandshakeRequest(1_700_000_000);
        byte[] body = m_client.Protect(request, rsa);
        Assert.Equal(200, (int)(await m_client.Send(request, body)).StatusCode);
        Assert.Equal(400, (int)(await m_client.Send(request, body)).StatusCode);
    }

    /// <summary>
    /// Asks the server without a request id, so it gets the present balance and no stored reply.
    /// </summary>
    async Task<int> Stones() =>
        (await m_client.Ask<GetWalletAllResponse200>(new KvoGetWalletAllRequest(0))).data!.wallets!.Single(
            wallet => wallet.name == "free_coin").val;

    /// <summary>
    /// Reads the balance that came with a reply, without asking the server again.
    /// </summary>
    static int StonesIn(SyncData? sync) => sync!.wallet![0].data!.Single(wallet => wallet.name == "free_coin").val;
}
