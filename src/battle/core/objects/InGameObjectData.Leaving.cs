namespace kvo.battle;

/// <summary>How a figure disappears from the field, counted in steps.</summary>
public sealed partial class InGameObjectData
{
    public enum DestroyType
    {
        Instant = 0,
        Fade = 1,

        /// <summary>With its last motion, if it has one.</summary>
        Suitable = 2,
        SuitableAfterFade = 3,

        /// <summary>It stays visible.</summary>
        Dont = 4,

        /// <summary>It stays visible for another five seconds.</summary>
        Boss = 5,
    }

    const int FadeDestroyTime = 15;
    const string LostAnimName = "dead";

    int m_fadeInterval;
    int m_fadeLeft;
    bool m_isFadeIn;
    bool m_isInLostMotion;
    Action? m_goneCall;

    /// <summary>How the figure disappears or has disappeared; null if it stays.</summary>
    public DestroyType? Leaving { get; private set; }

    /// <summary>How opaque the figure is, from 0 to 1.</summary>
    public float Alpha { get; private set; } = 1f;

    public void FadeIn(int steps) => StartFadeOfOneWhoStays(steps, isFadeIn: true);
    public void FadeOut(int steps) => StartFadeOfOneWhoStays(steps, isFadeIn: false);

    /// <param name="callback">Called when the figure has disappeared, or at once if that has happened already.</param>
    public void DestroyObject(DestroyType destroyType, Action? callback)
    {
        if (Leaving is not null)
        {
            callback?.Invoke();
            return;
        }
        Leaving = destroyType;
        m_goneCall = callback;
        m_isInLostMotion = destroyType is DestroyType.Suitable or DestroyType.SuitableAfterFade
            && IsEnableAnimation(LostAnimName);
        if (m_isInLostMotion) m_event.ChangeAnimationState(LostAnimName);
        else LeaveWithoutMotion();
    }

    /// <summary>Cancels the disappearance.</summary>
    public void Return()
    {
        Leaving = null;
        m_goneCall = null;
        m_isInLostMotion = false;
        m_fadeLeft = 0;
        Alpha = 1f;
    }

    /// <summary>One step of its fading.</summary>
    public void UpdateFade()
    {
        if (m_fadeLeft == 0) return;

        m_fadeLeft--;
        float rest = (float)m_fadeLeft / m_fadeInterval;
        Alpha = m_isFadeIn ? 1f - rest : rest;
        // Somebody who has fallen as soon as it came still fades in during its last motion.
        if (m_fadeLeft == 0 && Leaving is not null && !m_isInLostMotion) CallGoneCallback();
    }

    void UpdateLostMotion()
    {
        if (!m_isInLostMotion || !m_event.IsEnded) return;

        m_isInLostMotion = false;
        LeaveWithoutMotion();
    }

    void LeaveWithoutMotion()
    {
        if (Leaving is DestroyType.Fade or DestroyType.SuitableAfterFade) StartFade(FadeDestroyTime, isFadeIn: false);
        else CallGoneCallback();
    }

    void CallGoneCallback()
    {
        var call = m_goneCall;
        m_goneCall = null;
        call?.Invoke();
    }

    void StartFadeOfOneWhoStays(int steps, bool isFadeIn)
    {
        if (Leaving is null && steps > 0) StartFade(steps, isFadeIn);
    }

    void StartFade(int steps, bool isFadeIn)
    {
        m_fadeInterval = m_fadeLeft = steps;
        m_isFadeIn = isFadeIn;
        Alpha = isFadeIn ? 0f : 1f;
    }
}
