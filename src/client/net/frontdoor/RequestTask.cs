using System.Collections;

namespace kvo.client.net;

/// <summary>A call in the queue of <see cref="ServerAccessManager"/>.</summary>
sealed class RequestTask(IServerRequestService service)
{
    readonly TaskCompletionSource m_source = new();
    CancellationTokenSource m_cancellation = new();
    Routine? m_wait;

    public IServerRequestService Service => service;

    /// <summary>The last error of the call.</summary>
    public Exception? Error { get; set; }

    /// <summary>The routine with which the caller waits for the end.</summary>
    public Routine? WaitOn(Component frontDoor) => m_wait = frontDoor.StartRoutine(WaitForEnd());

    public Task Execute(IKvoServerRequestService client)
    {
        m_cancellation = new CancellationTokenSource();
        return service.Execute(client, m_cancellation.Token);
    }

    public void Cancel() => m_cancellation.Cancel();
    public void End() => m_source.TrySetResult();

    /// <summary>Removes the call from the queue. It never starts, and routines that wait for it end with it.</summary>
    public void Drop() => m_wait?.Stop();

    IEnumerator WaitForEnd()
    {
        yield return m_source.Task;
    }
}
