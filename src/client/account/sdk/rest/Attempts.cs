using System.Net;

namespace Vantor.Sdk;

/// <summary>How long a caller waits for the platform, and how often a request is sent.</summary>
static class Attempts
{
    /// <summary>
    /// Sends a request again after a time limit or when no reply has arrived. A reply with an error status isn't
    /// repeated, nor is a request that may have arrived and would count twice.
    /// </summary>
    public static Observable<T> Patient<T>(this Observable<T> source, bool countsTwice = false)
    {
        var timed = source.TimeLimit(TimeSpan.FromSeconds(RestApiHelper.timeoutSeconds));
        return countsTwice ? timed : timed
            .Retry(RestApiHelper.retryCount, static error => error is TimeoutException)
            .Retry(RestApiHelper.retryCount, static error => error is WebException and not HttpException);
    }

    /// <summary>Uses real time, because simulated time stands still during requests.</summary>
    public static Observable<T> TimeLimit<T>(this Observable<T> source, TimeSpan limit) =>
        source.Timeout(limit, TimeProvider.System);

    public static Observable<T> Retry<T>(this Observable<T> source, int attempts, Func<Exception, bool> isWorthIt) =>
        source.Catch<T, Exception>(error => attempts > 1 && isWorthIt(error)
            ? source.Retry(attempts - 1, isWorthIt) : Observable.Throw<T>(error));

    /// <summary>
    /// Moves replies to the game's thread. The library's own operator loses waiting values when a stream ends.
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
