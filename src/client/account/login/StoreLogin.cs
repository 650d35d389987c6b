using System.Collections;

namespace kvo.client.account;

/// <summary>
/// Decides which account this machine plays, and logs in: it reads the stored login, asks whose it is if it got lost,
/// or creates a new one. The reply authorises all later requests.
/// </summary>
public sealed class StoreLogin : ILogin
{
    string token = "";
    ClientCredential? clientCredential;

    public LoginState State { get; private set; } = LoginState.CanStart;

    public IEnumerator Start()
    {
        if (State != LoginState.CanStart) yield break;

        State = LoginState.Running;
        // The token is only valid for some minutes, so it is requested after the player has answered.
        yield return FindAccount();
        if (State == LoginState.Failure) yield break;

        yield return RequestToken();
        if (State == LoginState.Failure) yield break;

        yield return RequestClientCredential();
        if (State == LoginState.Failure) yield break;

        yield return ServerAccessManager.Instance.LoginByClientCredential(clientCredential!, token,
            _ => State = LoginState.Success, Fail);
        TrackingService.SendLoginEvent();
    }

    // If the player's second try succeeds, both callbacks come: first the failure, then the success.

    public IEnumerator RequestToken()
    {
        long tms = new DateTimeOffset(ClientTime.Now, ClientTime.OffsetFromUtc).ToUnixTimeSeconds();
        yield return ServerAccessManager.Instance.Handshake(tms, reply =>
        {
            token = reply.token;
            State = LoginState.Running;
        }, Fail);
    }

    public IEnumerator RequestClientCredential()
    {
        clientCredential = ClientCredential.Load();
        if (clientCredential != null) yield break;

        yield return ServerAccessManager.Instance.IssueClientCredential(token, reply =>
        {
            clientCredential = new ClientCredential(reply.id, reply.pwd);
            if (!clientCredential.Save())
            {
                Refuse(eMessage.LOGIN_NOT_SAVED);
                return;
            }
            TrackingService.SendRegistrationEvent();
            State = LoginState.Running;
        }, Fail);
    }

    /// <summary>
    /// Brings a missing login back, because a new account would take its place: the one of this run, or that of a known
    /// player.
    /// </summary>
    IEnumerator FindAccount()
    {
        if (ClientCredential.Exists()) yield break;

        if (ClientCredential.IsLocked) Refuse(eMessage.LOGIN_LOCKED);
        else if (ClientCredential.Latest is { } latest) Check(latest.Id == "" || latest.Save());
        else yield return KnownPlayer.Ask(player => Check(player.SaveLogin()));

        void Check(bool isSaved)
        {
            if (!isSaved) Refuse(eMessage.LOGIN_NOT_SAVED);
        }
    }

    void Refuse(eMessage reason)
    {
        State = LoginState.Failure;
        WindowPopupPage.Tell(reason);
    }

    void Fail(Exception error) => State = LoginState.Failure;
}
