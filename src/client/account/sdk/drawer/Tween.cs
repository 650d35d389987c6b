namespace Vantor.Sdk;

/// <summary>
/// Quadratic transitions from one value to another. The streams return a value with each tick and end after the last
/// tick within the duration, so subscribers have to set the final value themselves.
/// </summary>
public static class Tween
{
    /// <param name="t">The time that has passed.</param>
    /// <param name="b">The first value.</param>
    /// <param name="c">The difference between the last value and the first.</param>
    /// <param name="d">How long it takes.</param>
    public static float QuadEaseOut(float t, float b, float c, float d) => b - c * (t / d) * (t / d - 2f);

    public static float QuadEaseIn(float t, float b, float c, float d) => c * (t / d) * (t / d) + b;

    public static Vector2 QuadEaseOut(float t, Vector2 b, Vector2 c, float d) => b - c * (t / d) * (t / d - 2f);
    public static Vector2 QuadEaseIn(float t, Vector2 b, Vector2 c, float d) => c * (t / d) * (t / d) + b;

    public static Observable<float> QuadEaseOut(Observable<Unit> observable, float initial, float delta,
        float duration) =>
        Follow(observable, GameTime, duration, time => QuadEaseOut(time, initial, delta, duration));

    public static Observable<float> QuadEaseIn(Observable<Unit> observable, float initial, float delta,
        float duration) =>
        Follow(observable, GameTime, duration, time => QuadEaseIn(time, initial, delta, duration));

    public static Observable<Vector2> QuadEaseOut(Observable<Unit> observable, Vector2 initial, Vector2 delta,
        float duration) =>
        Follow(observable, GameTime, duration, time => QuadEaseOut(time, initial, delta, duration));

    public static Observable<Vector2> QuadEaseIn(Observable<Unit> observable, Vector2 initial, Vector2 delta,
        float duration) =>
        Follow(observable, GameTime, duration, time => QuadEaseIn(time, initial, delta, duration));

    public static Observable<float> QuadEaseOutIgnoreTimeScale(Observable<Unit> observable, float initial, float delta,
        float duration) =>
        Follow(observable, RealTime, duration, time => QuadEaseOut(time, initial, delta, duration));

    public static Observable<float> QuadEaseInIgnoreTimeScale(Observable<Unit> observable, float initial, float delta,
        float duration) =>
        Follow(observable, RealTime, duration, time => QuadEaseIn(time, initial, delta, duration));

    public static Observable<Vector2> QuadEaseOutIgnoreTimeScale(Observable<Unit> observable, Vector2 initial,
        Vector2 delta, float duration) =>
        Follow(observable, RealTime, duration, time => QuadEaseOut(time, initial, delta, duration));

    public static Observable<Vector2> QuadEaseInIgnoreTimeScale(Observable<Unit> observable, Vector2 initial,
        Vector2 delta, float duration) =>
        Follow(observable, RealTime, duration, time => QuadEaseIn(time, initial, delta, duration));

    static float GameTime() => Clock.Now;
    static float RealTime() => Clock.UnscaledNow;

    static Observable<T> Follow<T>(Observable<Unit> ticks, Func<float> clock, float duration, Func<float, T> curve) =>
        Observable.Defer(() =>
        {
            float start = clock();
            return ticks.Select(_ => clock() - start).TakeWhile(time => time <= duration).Select(curve);
        });
}
