using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// Disables the button on the same object for some seconds after each click, also while the game stands still.
/// </summary>
public sealed class TimeLimitButton : Component
{
    [Template] Button m_button = null!;
    [Template] float m_LimitTime = 5f;

    /// <summary>Whether the pause ends when the button is disabled.</summary>
    [Template] bool m_isDisableStop = true;
    Routine? m_blocking;
    bool? m_defaultInteractable;

    /// <summary>Decides whether a click starts the pause. False lets it through without one.</summary>
    public Func<bool>? ClickFunc { get; set; }

    public void StartBlockade(Action? completion)
    {
        StopRoutine();
        // When a pause begins during another one, the state from before the first one is restored later.
        m_defaultInteractable ??= m_button.Interactable;
        m_blocking = StartRoutine(Block(completion));
    }

    /// <summary>Ends the pause. The button stays as it is.</summary>
    public void StopBlock()
    {
        StopRoutine();
        m_defaultInteractable = null;
    }

    protected override void OnFirstFrame() => m_button.Click.Add(() =>
    {
        if (ClickFunc?.Invoke() != false) StartBlockade(null);
    });

    protected override void OnDisable()
    {
        if (m_blocking == null || !m_isDisableStop) return;

        if (m_defaultInteractable is { } interactable) m_button.Interactable = interactable;
        StopBlock();
    }

    void StopRoutine()
    {
        m_blocking?.Stop();
        m_blocking = null;
    }

    IEnumerator Block(Action? completion)
    {
        m_button.Interactable = false;
        yield return Wait.RealSeconds(m_LimitTime);

        bool isUntouched = !m_button.Interactable;
        if (isUntouched) m_button.Interactable = m_defaultInteractable ?? true;
        m_blocking = null;
        m_defaultInteractable = null;
        if (isUntouched) completion?.Invoke();
    }
}
