namespace kvo.client.net;

/// <summary>
/// Reports each request to developers: how it ended, how long it took, and how much was transferred.
/// </summary>
public sealed class KvoServerResponseService(
    Subject<FinishedRequest> requests, Subject<LogEvent> log) : IKvoServerResponseService, IDisposable
{
    readonly IDisposable m_subscription = requests.Subscribe(request => log.OnNext(new LogEvent(
        LogEventType.ServerVerbose,
        $"{request.Path}  {request.Status}  {request.Time.TotalMilliseconds:N0} ms  {request.Bytes:N0} bytes")));

    public void Dispose() => m_subscription.Dispose();
}
