namespace kvo.engine.system;

/// <summary>
/// Tasks on other threads whose results arrive on the game thread, at the same point of the frame as all others.
/// </summary>
static class Background
{
    /// <summary>
    /// Runs work on another thread. Meanwhile simulated time stands still if <paramref name="holdsTime"/> says so.
    /// Without a running game, as in tools, this is a usual task.
    /// </summary>
    public static Task<T> Await<T>(Func<Task<T>> work, bool holdsTime = true)
    {
        if (GameHost.Current?.Thread is not { } thread) return Task.Run(work);

        var source = new TaskCompletionSource<T>();
        if (holdsTime) thread.BeginWork();
        Task.Run(async () =>
        {
            try
            {
                T result = await work();
                thread.Post(() => source.SetResult(result));
            }
            catch (OperationCanceledException) { thread.Post(source.SetCanceled); }
            catch (Exception error) { thread.Post(() => source.SetException(error)); }
            finally
            {
                if (holdsTime) thread.EndWork();
            }
        });
        return source.Task;
    }

    public static Task<T> Run<T>(Func<T> work) => Await(() => Task.FromResult(work()));
}
