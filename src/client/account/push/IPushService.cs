namespace kvo.client.account;

/// <summary>The push service that the game uses.</summary>
public interface IPushService
{
    enum Status { Available = 0, Unavailable = 1 }

    event Action<string>? TokenReceived;
    event Action<PushMessage>? MessageReceived;

    Task<Status> CheckAndFixDependencies();
    Task RequestPermission();
    Task<string> GetToken();
}

public sealed record PushMessage(string Id, IReadOnlyDictionary<string, string?>? Data, bool NotificationOpened);

/// <summary>
/// The push service of desktops, which have no push messages: it returns a token and never sends anything.
/// </summary>
sealed class SilentPushService : IPushService
{
    readonly string m_token = Guid.NewGuid().ToString("N");

    public event Action<string>? TokenReceived;
    public event Action<PushMessage>? MessageReceived { add { } remove { } }

    public Task<IPushService.Status> CheckAndFixDependencies() => Task.FromResult(IPushService.Status.Available);
    public Task RequestPermission() => Task.CompletedTask;

    public Task<string> GetToken()
    {
        TokenReceived?.Invoke(m_token);
        return Task.FromResult(m_token);
    }
}
