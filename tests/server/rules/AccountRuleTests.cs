/*
 * Covers accounts: logging in, moving one to another machine with a password, deleting one, and
 * the modules and serial codes that a player asks for. Tests with TestClient go over the network
 * and need LogIn first; those with TestGame call the world directly and can move its clock. Code
 * and Reason wrap the two requests that the transfer tests repeat.
 */
using kvo.api;

namespace kvo.server.tests.rules;

public sealed class AccountRuleTests
{
    [Fact]
    public async Task A_new_machine_takes_over_an_account_and_the_old_one_loses_it()
    {
        using var server = LocalServer.Start(new ServerOptions { MasterData = new SampleData() });
        using var old = new TestClient(server.Address);
        using var other = new TestClient(server.Address);
        await old.LogIn();
        await other.LogIn();
        string code = await Code(old), fresh = await Code(other);
        await old.Ask<IssueDataLinkPasswordResponse400>(new KvoIssueDataLinkPasswordRequest("short"));
        await old.Ask<IssueDataLinkPasswordResponse200>(new KvoIssueDataLinkPasswordRequest("Lamp2026"));

        // A wrong password and an unknown code get the same word, which does not tell whether the
        // code exists.
        Assert.Equal("TARGET_OWN", await Reason(old, code, "Lamp2026"));
        Assert.Equal("INVALID_INPUT_PARAMS", await Reason(other, code, "x"));
        Assert.Equal("PASSWORD_EXPIRED", await Reason(other, code, "Lamp2027"));
        Assert.Equal("PASSWORD_EXPIRED", await Reason(other, "NOBODY00", "Lamp2026"));
        Assert.Equal(code,
            (await other.Ask<ConfirmDataLinkPasswordResponse200>(
                new KvoConfirmDataLinkPasswordRequest(code, "Lamp2026"))).data!.success!.player_code);

        // The id makes the repetition below harmless: it gets 200 again although the account has
        // already moved.
        await other.Ask<ExecDataLinkPasswordResponse200>(new KvoExecDataLinkPasswordRequest(code, "Lamp2026"),
            requestId: "take");
        // the reply was lost
        await other.Ask<ExecDataLinkPasswordResponse200>(
            new KvoExecDataLinkPasswordRequest(code, "Lamp2026"), requestId: "take");
        // The second machine keeps its credentials, which now lead to the account of the first.
        await other.LogIn();
        Assert.Equal(code, await Code(other));
        Assert.Null(
            (await other.Ask<SearchSocialPlayerByIdResponse200>(
                new KvoSearchSocialPlayerByIdRequest(fresh))).data!.found_data);
        await old.Ask<GetWalletAllResponse400>(new KvoGetWalletAllRequest(0));
        // The old client still has its CredentialId, so LogIn does not create a new account but
        // fails at the login itself.
        await Assert.ThrowsAsync<InvalidOperationException>(old.LogIn);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_server_keeps_nothing_of_a_deleted_player(bool isTakenOver)
    {
        using var game = new TestGame(new SampleData());
        var old = game.NewPlayer();
        // These three steps leave rows of the player in the four tables below, the id "a" for the
        // replies. Without them the zeros at the end would prove nothing.
        Assert.Equal(200, game.World.Ask(new KvoRestoreStaminaByCoinRequest(1), old, requestId: "a").Status);
        Assert.Equal(200, game.World.Ask(new KvoIssueDataLinkPasswordRequest("Lamp2025"), old).Status);
        game.World.Arrange(old.Player, call => call.World.BattleTexts.Add("battle", old.Player, "{}", call.Now));
        string[] tables = ["records", "replies", "links", "battle_texts"];
        Assert.All(tables, table => Assert.NotEqual(0, Rows(table)));

        if (isTakenOver)
        {
            game.Do(new KvoIssueDataLinkPasswordRequest("Lamp2026"));
            // Here the player that is deleted is the one who takes over: "old" moves into the
            // account of game.Session and loses its own.
            var request = new KvoExecDataLinkPasswordRequest(game.Player.Code, "Lamp2026");
            Assert.Equal(200, game.World.Ask(request, old).Status);
        }
        else game.World.Delete(old.Player);
        Assert.All(tables, table => Assert.Equal(0, Rows(table)));

        // A table name can not be an SQL parameter, so it is put into the text; the names come
        // from the array above.
        long Rows(string table) =>
            game.World.Store.Number($"select count(*) from {table} where player = $0", old.Player);
    }

    [Fact]
    public async Task After_five_wrong_passwords_even_the_right_one_is_refused()
    {
        using var server = LocalServer.Start(new ServerOptions { MasterData = new SampleData() });
        using var old = new TestClient(server.Address);
        using var other = new TestClient(server.Address);
        await old.LogIn();
        await other.LogIn();
        string code = await Code(old);
        await old.Ask<IssueDataLinkPasswordResponse200>(new KvoIssueDataLinkPasswordRequest("Lamp2026"));
        // Sends Lamp2000 to Lamp2004. The failures count against the code even though the last
        // question goes through the confirmation instead of the transfer.
        for (int i = 0; i < 5; i++)
            await other.Ask<ExecDataLinkPasswordResponse422>(new KvoExecDataLinkPasswordRequest(code, $"Lamp200{i}"));
        Assert.Equal("PASSWORD_EXPIRED", await Reason(other, code, "Lamp2026"));
    }

    /// <summary>With status 401 the client tells the player that the account is gone, and offers a new one.</summary>
    [Theory, InlineData(4, "right", 200), InlineData(4, "wrong", 401), InlineData(6, "right", 400)]
    public void Only_a_login_that_is_not_known_counts_as_a_lost_account(int minutes, string password, int status)
    {
        using var game = new TestGame(new SampleData());
        var (id, right) = game.World.Accounts.Create(game.World.Now.ToUnixTimeSeconds());
        // The handshake is opened by hand so that its age at the login is known: four minutes are
        // accepted, six give 400 even with the right password.
        string handshake = game.World.Handshakes.Open(game.World.Now, "login");
        game.Clock.Pass(TimeSpan.FromMinutes(minutes));
        Assert.Equal(status, game.World.Ask(new KvoLoginByClientCredentialRequest("play_store", id,
            password == "right" ? right : password, "cl.play_store.app.n", "1.0.0", "1", handshake), null).Status);
    }

    [Fact]
    public void A_player_comes_with_the_modules_that_were_asked_for()
    {
        using var game = new TestGame(new SampleData());
        // "x" is no module and is passed over; modules that were not asked for come as empty
        // arrays.
        var modules = game.Ask<GetPlayerResponse200Data>(new KvoGetPlayerRequest(["experience", "x"])).modules!;
        Assert.Equal((0, 0, 1), (modules.stamina!.Length, modules.composition!.Length, modules.experience!.Length));
    }

    [Fact]
    public void A_code_works_once_and_after_ten_wrong_ones_codes_are_refused_for_a_day()
    {
        using var game = TestGame.Real();
        Assert.Equal("hello", Use("kvo-hello").successes!.campaign_code);
        Assert.Equal(["serial_code.reward:hello"], game.Player.Presents.SelectMany(present => present.Tags).Distinct());
        Assert.Equal("ALREADY_USED", Use("KVO-HELLO").rejected_reason);
        Assert.Equal("OUT_OF_TERM", Use("KVO-SPRING").rejected_reason);
        // The two refusals above do not count as wrong codes, or the penalty would come before the
        // tenth.
        for (int i = 0; i < 10; i++) Assert.Equal("INVALID_CODE", Use($"KVO-{i}").rejected_reason);
        Assert.Equal("SERIAL_INVALID_PENALTY", Use("KVO-SUMMER").rejected_reason);
        // From noon to five the next morning are 17 hours, so the block is over by then and does
        // not last a full 24 hours.
        game.Clock.Set("2026-04-09 05:00:00");
        Assert.NotNull(Use("KVO-SUMMER").successes);

        UseSerialCodeResponse200Data Use(string code) =>
            game.Ask<UseSerialCodeResponse200Data>(new KvoUseSerialCodeRequest(code));
    }

    static async Task<string> Code(TestClient client) =>
        (await client.Ask<GetPlayerResponse200>(new KvoGetPlayerRequest([]))).data!.player!.player_code!;

    static async Task<string?> Reason(TestClient client, string code, string password) =>
        (await client.Ask<ConfirmDataLinkPasswordResponse200>(
            new KvoConfirmDataLinkPasswordRequest(code, password))).data!.rejected_reason;
}
