/*
 * The count and a tap both end in EndLogo, so Setup must give the callback before StartCount.
 */
using System.Collections;

namespace kvo.ui.title;

/// <summary>Shows a logo for some time, or until the player taps.</summary>
public sealed class cWindowLogo : WindowCreatePage
{
    [Template] float m_dispTime = 1f;
    Routine? m_coroutine;
    Action? m_callback;

    public void Setup(Action callback) => m_callback = callback;

    public void StartCount()
    {
        StopCount();
        m_coroutine = StartRoutine(Count());
    }

    public void StopCount()
    {
        m_coroutine?.Stop();
        m_coroutine = null;
    }

    public void OnSkipButton() => EndLogo();

    IEnumerator Count()
    {
        for (float time = 0f; time < m_dispTime; time += Clock.FrameTime) yield return null;

        EndLogo();
    }

    void EndLogo()
    {
        StopCount();
        // The field is emptied before the call, so a tap after the time has run out finds null and
        // can't continue twice.
        var callback = m_callback;
        m_callback = null;
        callback?.Invoke();
    }
}
