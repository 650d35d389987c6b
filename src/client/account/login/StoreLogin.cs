using System.Collections;

namespace kvo.client.account;

/// <summary>
/// Logs this machine's player in: it requests a token, reads the stored login or creates a new one, and sends it. The
/// reply authorises all later requests.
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
                State = LoginState.Failure;
                LoginFile.SayNotSaved();
                return;
            }
            TrackingService.SendRegistrationEvent();
            State = LoginState.Running;
        }, Fail);
    }

    void Fail(Exception error) => State = LoginState.Failure;
}
