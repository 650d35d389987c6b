namespace Vantor.Sdk.Utils;

public static class ObservableExtensions
{
    /// <summary>Delays all values. The delay is asked for again for each subscriber.</summary>
    public static Observable<T> Delay<T>(this Observable<T> source, Func<TimeSpan> delay) =>
        Observable.Defer(() => source.Delay(delay()));
}
