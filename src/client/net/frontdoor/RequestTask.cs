using System.Collections;

namespace kvo.client.net;

/// <summary>A call in the queue of the front door.</summary>
sealed class RequestTask(IServerRequestService service)
{
    readonly TaskCompletionSource m_source = new();
    CancellationTokenSource m_cancellation = new();
    Routine? m_wait;

    public IServerRequestService Service => service;

    /// <summary>The fault with which the call failed last.</summary>
    public Exception? Error { get; set; }

    /// <summary>The routine on which the caller waits.</summary>
    public Routine? WaitOn(Component frontDoor) => m_wait = frontDoor.StartRoutine(WaitForEnd());

    public Task Execute(IKvoServerRequestService client)
    {
        m_cancellation = new CancellationTokenSource();
        return service.Execute(client, m_cancellation.Token);
    }

    public void Cancel() => m_cancellation.Cancel();
    public void End() => m_source.TrySetResult();

    /// <summary>Takes the call out of the queue: it never starts, and whoever waits for it ends here, too.</summary>
    public void Drop() => m_wait?.Stop();

    IEnumerator WaitForEnd()
    {
        yield return m_source.Task;
    }
}
