namespace kvo.engine.system;

/// <summary>A message from outside. <see cref="OpenedTheGame"/> when the player came by tapping it.</summary>
public sealed record PushMessage(string Id, IReadOnlyDictionary<string, string>? Data, bool OpenedTheGame);

/// <summary>
/// Replaces a service that sends messages to the device: it is always available, allows everything, and never sends
/// any message by itself. Tests send messages with <see cref="Deliver"/>. Events come on another thread, as with a
/// real service.
/// </summary>
public sealed class PushMessages
{
    public static PushMessages Service { get; } = new();

    public event Action<string>? TokenReceived;
    public event Action<PushMessage>? MessageReceived;

    /// <summary>Asks whether the service can be used; 0 means that it can.</summary>
    public Task<int> CheckDependencies()
    {
        Log.Info("Push messages: there is no service here, nothing will arrive.");
        return Task.FromResult(0);
    }

    public Task RequestPermission() => Task.CompletedTask;

    public Task<string> GetToken() => Task.Run(() =>
    {
        string token = Guid.NewGuid().ToString("N");
        TokenReceived?.Invoke(token);
        return token;
    });

    public Task Deliver(PushMessage message) => Task.Run(() => MessageReceived?.Invoke(message));
}
