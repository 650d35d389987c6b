using System.Net;

namespace Vantor.Sdk;

/// <summary>How long somebody waits for the platform, and how often he tries.</summary>
static class Attempts
{
    /// <summary>
    /// Sends again after a time limit or when no reply came. A reply with an error status is a reply; and what may have
    /// arrived and would count twice isn't sent again.
    /// </summary>
    public static Observable<T> Patient<T>(this Observable<T> source, bool countsTwice = false)
    {
        var timed = source.TimeLimit(TimeSpan.FromSeconds(RestApiHelper.timeoutSeconds));
        return countsTwice ? timed : timed
            .Retry(RestApiHelper.retryCount, static error => error is TimeoutException)
            .Retry(RestApiHelper.retryCount, static error => error is WebException and not HttpException);
    }

    /// <summary>Real time counts: simulated time waits for replies.</summary>
    public static Observable<T> TimeLimit<T>(this Observable<T> source, TimeSpan limit) =>
        source.Timeout(limit, TimeProvider.System);

    public static Observable<T> Retry<T>(this Observable<T> source, int attempts, Func<Exception, bool> isWorthIt) =>
        source.Catch<T, Exception>(error => attempts > 1 && isWorthIt(error)
            ? source.Retry(attempts - 1, isWorthIt) : Observable.Throw<T>(error));

    /// <summary>
    /// Brings replies to where the game's objects may be touched. The library's own way loses what is still waiting
    /// when a stream ends.
    /// </summary>
    public static Observable<T> OnGameThread<T>(this Observable<T> source)
    {
        var thread = GameThread.Current;
        return Observable.Create<T>(observer => source.Subscribe(
            value => thread.Post(() => observer.OnNext(value)),
            error => thread.Post(() => observer.OnErrorResume(error)),
            end => thread.Post(() => observer.OnCompleted(end))));
    }
}
