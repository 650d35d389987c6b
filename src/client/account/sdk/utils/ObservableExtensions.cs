namespace Vantor.Sdk.Utils;

public static class ObservableExtensions
{
    /// <summary>Delays all that comes. Each subscriber's delay is asked for anew.</summary>
    public static Observable<T> Delay<T>(this Observable<T> source, Func<TimeSpan> delay) =>
        Observable.Defer(() => source.Delay(delay()));
}
