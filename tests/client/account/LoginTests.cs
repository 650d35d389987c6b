using kvo.client.tests.net;
using kvo.server.hosting;

namespace kvo.client.tests.account;

public sealed class LoginTests : ServerTest
{
    readonly List<string> m_operations = [];

    public LoginTests() => Log.Written += Note;

    [Fact]
    public void A_known_player_asks_for_a_token_and_logs_in()
    {
        var known = ClientCredential.Load()!;
        var login = Run();
        Assert.Equal(LoginState.Success, login.State);
        Assert.Equal(["auth/handshake", "auth/login/credential"], m_operations);
        Assert.Equal((known.Id, known.Password), (ClientCredential.Load()!.Id, ClientCredential.Load()!.Password));

        Canvas.StartRoutine(login.Start());
        Frames(10);
        Assert.Equal(2, m_operations.Count);
    }

    [Fact]
    public void Half_a_login_is_none()
    {
        var known = ClientCredential.Load()!;
        cSaveUtl.Save("", cSaveUtl.SaveKind.ClientCredentialPassword);
        Run();
        Assert.Equal(["auth/handshake", "auth/credential/issue", "auth/login/credential"], m_operations);
        Assert.NotEqual(known.Id, ClientCredential.Load()!.Id);
    }

    [Fact]
    public void A_step_that_succeeds_at_the_second_try_leads_on()
    {
        Fail(Fault.CutLine, "auth/handshake");
        var login = new StoreLogin();
        Canvas.StartRoutine(login.Start());
        Until(() => OffersRetry);
        Assert.Equal(LoginState.Failure, login.State);
        Press("Ok");
        Until(() => login.State == LoginState.Success);
    }

    [Fact]
    public void After_a_refused_handshake_nothing_else_is_asked()
    {
        Fail(Fault.Broken, "auth/handshake");
        var login = new StoreLogin();
        var routine = Canvas.StartRoutine(login.Start());
        Until(static () => Dialog != "");
        Press("Title");
        Until(() => routine is not { IsRunning: true });
        Assert.Equal(LoginState.Failure, login.State);
        Assert.Equal(["auth/handshake"], m_operations);
    }

    public override void Dispose()
    {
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
