/*
 * Moves a number from one value to another and hands each step to a callback. Start builds the
 * tween and switches it on in the host's animation, which carries it on through Advance. It ends
 * through Stop, whether the time is up, the owner is gone or a caller wants it, and only the first
 * case calls the done callback.
 */
using kvo.engine.timelines;

namespace kvo.engine.tweens;

/// <summary>Changes a number from one value to another over time. It ends with its owner.</summary>
public sealed class Tween : IAnimated
{
    readonly Component m_owner;
    readonly float m_from;
    readonly float m_to;
    readonly float m_seconds;
    readonly Ease m_ease;
    readonly Action<float> m_change;
    readonly Action? m_done;
    readonly AnimationClock m_clock;
    float m_time;

    Tween(Component owner, float from, float to, float seconds, Ease ease, Action<float> change, Action? done,
        AnimationClock clock)
    {
        m_owner = owner;
        m_from = from;
        m_to = to;
        m_seconds = seconds;
        m_ease = ease;
        m_change = change;
        m_done = done;
        m_clock = clock;
    }

    AnimationClock IAnimated.Clock => m_clock;
    AnimationRank IAnimated.Rank => AnimationRank.Tween;

    public bool IsRunning { get; private set; } = true;

    public static Tween Start(Component owner, float from, float to, float seconds, Action<float> change,
        Action? done = null, Ease ease = Ease.Linear, AnimationClock clock = AnimationClock.Frame)
    {
        var tween = new Tween(owner, from, to, seconds, ease, change, done, clock);
        GameHost.Running.Animation.Switch(tween, isOn: true);
        return tween;
    }

    /// <summary>Ends the change where it is, without the callback for the end.</summary>
    public void Stop()
    {
        if (!IsRunning) return;

        IsRunning = false;
        GameHost.Current?.Animation.Switch(this, isOn: false);
    }

    void IAnimated.Advance(float seconds)
    {
        if (!m_owner.IsAlive)
        {
            Stop();
            return;
        }
        m_time += seconds;
        // A duration of 0 or less gives 1, so the first advance already ends the tween.
        float rate = m_seconds > 0f ? MathF.Min(m_time / m_seconds, 1f) : 1f;
        // The end passes the target itself, so neither easing nor rounding can miss it.
        m_change(rate >= 1f ? m_to : m_from + (m_to - m_from) * m_ease.Apply(rate));
        // The change callback may have called Stop; then the done callback is left out.
        if (rate < 1f || !IsRunning) return;

        Stop();
        m_done?.Invoke();
    }
}
