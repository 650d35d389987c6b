using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// Lets the button beside it rest for some seconds after each click that counts, also while the game stands still.
/// </summary>
public sealed class TimeLimitButton : Component
{
    [Template] Button m_button = null!;
    [Template] float m_LimitTime = 5f;

    /// <summary>The rest that runs. Being switched off ends it.</summary>
    [Template] bool m_isDisableStop = true;
    Routine? m_blocking;
    bool? m_defaultInteractable;

    /// <summary>Decides whether a click counts. False lets it through without a rest after it.</summary>
    public Func<bool>? ClickFunc { get; set; }

    public void StartBlockade(Action? completion)
    {
        StopRoutine();
        // Whoever begins anew still gives back what was there before the first time.
        m_defaultInteractable ??= m_button.Interactable;
        m_blocking = StartRoutine(Block(completion));
    }

    /// <summary>Ends the rest. The button stays as it is.</summary>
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
