/*
 * Checks StoreLogin, which shakes hands with the server, has a login issued if none is stored, and
 * then logs in with it. Note picks the operations out of the client's log, so m_operations shows
 * which requests were sent and in which order. The tests disturb this from two sides: Fail lets an
 * operation go wrong at the server, and changes in the Save folder damage the stored login.
 * ClientCredential.Load then tells whether the player is still the same.
 */
using kvo.client.tests.net;
using kvo.server.hosting;

namespace kvo.client.tests.account;

public sealed class LoginTests : ServerTest
{
    readonly List<string> m_operations = [];

    /// <summary>
    /// The base constructors have already run here, so requests made during their set-up aren't
    /// noted.
    /// </summary>
    public LoginTests() => Log.Written += Note;

    [Fact]
    public void A_known_player_logs_in_with_the_stored_password()
    {
        var known = ClientCredential.Load()!;
        var login = Run();
        Assert.Equal(LoginState.Success, login.State);
        Assert.Equal(["auth/handshake", "auth/login/credential"], m_operations);
        Assert.Equal((known.Id, known.Password), (ClientCredential.Load()!.Id, ClientCredential.Load()!.Password));

        // Starting a login that has already succeeded sends nothing more: the count stays at 2.
        Canvas.StartRoutine(login.Start());
        Frames(10);
        Assert.Equal(2, m_operations.Count);
    }

    [Fact]
    public void An_incomplete_login_counts_as_none()
    {
        var known = ClientCredential.Load()!;
        // The id remains, but without its password the pair is unusable, and a new one is
        // requested.
        cSaveUtl.Save("", cSaveUtl.SaveKind.ClientCredentialPassword);
        ClientCredential.BeginAnew();
        Run();
        Assert.Equal(["auth/handshake", "auth/credential/issue", "auth/login/credential"], m_operations);
        Assert.NotEqual(known.Id, ClientCredential.Load()!.Id);
    }

    [Fact]
    public void A_login_whose_files_disappear_during_the_game_is_stored_again()
    {
        var known = ClientCredential.Load()!;
        // Even if the last login has failed meanwhile.
        Fail(Fault.Broken, "auth/login/credential");
        Canvas.StartRoutine(new StoreLogin().Start());
        Until(static () => Dialog != "");
        Press("Title");
        // The files are gone while the client runs on. The next login writes the same id and
        // password back instead of asking for new ones.
        Directory.Delete(Path.Combine(Folder, "Save"), recursive: true);
        Run();
        Assert.Equal((known.Id, known.Password), (ClientCredential.Load()!.Id, ClientCredential.Load()!.Password));
    }

    [Fact]
    public void A_login_whose_files_disappear_is_not_replaced_while_it_can_not_be_stored_again()
    {
        var known = ClientCredential.Load()!;
        string saves = Path.Combine(Folder, "Save");
        Directory.Delete(saves, recursive: true);
        // A file with the name of the folder prevents the folder from being created, so storing
        // must fail. The login then stops before its first request, as a new login would cost the
        // player the old one.
        File.WriteAllText(saves, "no folder");
        Assert.Equal(LoginState.Failure, Run().State);
        Assert.Empty(m_operations);

        File.Delete(saves);
        Assert.Equal(LoginState.Success, Run().State);
        Assert.Equal((known.Id, known.Password), (ClientCredential.Load()!.Id, ClientCredential.Load()!.Password));
    }

    [Fact]
    public void The_login_goes_on_when_a_step_succeeds_at_the_second_try()
    {
        Fail(Fault.CutLine, "auth/handshake");
        var login = new StoreLogin();
        Canvas.StartRoutine(login.Start());
        Until(() => OffersRetry);
        Assert.Equal(LoginState.Failure, login.State);
        // The same routine goes on after the retry: its state changes from Failure to Success
        // without another Start.
        Press("Ok");
        Until(() => login.State == LoginState.Success);
    }

    [Fact]
    public void After_a_refused_handshake_no_other_request_is_sent()
    {
        Fail(Fault.Broken, "auth/handshake");
        var login = new StoreLogin();
        var routine = Canvas.StartRoutine(login.Start());
        Until(static () => Dialog != "");
        Press("Title");
        // The pattern is also true for null, so the wait ends even if there is no routine to look
        // at.
        Until(() => routine is not { IsRunning: true });
        Assert.Equal(LoginState.Failure, login.State);
        Assert.Equal(["auth/handshake"], m_operations);
    }

    public override void Dispose()
    {
        // Log.Written is static and would otherwise keep calling this test after its end.
        Log.Written -= Note;
        base.Dispose();
    }

    StoreLogin Run()
    {
        var login = new StoreLogin();
        Call(Canvas.StartRoutine(login.Start()));
        return login;
    }

    void Note(LogLevel level, string text)
    {
        if (text.StartsWith("--- Start Http Request.", StringComparison.Ordinal))
            m_operations.Add(text[(text.IndexOf("/api/", StringComparison.Ordinal) + 5)..]);
    }
}
