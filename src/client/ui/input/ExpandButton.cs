namespace ExpandComponent;

/// <summary>
/// A button that accepts no second press while the first one is handled: neither from inside its own listeners, nor in
/// the frames after it, nor before the page that it opens has loaded. The click that ends a long press doesn't count.
/// </summary>
public sealed class ExpandButton : Button
{
    /// <summary>
    /// Whether the Enter key presses the button too. Set it for the button that the player most likely wants.
    /// </summary>
    [Template] bool m_isDecision = false;

    static bool m_isButtonLocked;
    cLongPressComponent? m_longPressComponent;

    /// <summary>The load of the page for which the last click has asked, if any.</summary>
    Routine? m_pageLoad;

    static Routine? NewestLoad => WindowPageManager.Exists ? WindowPageManager.Instance.NewestLoad : null;

    public bool IsDecision { get => m_isDecision; set => m_isDecision = value; }

    /// <summary>What a touch tells the player while the button is disabled. See <see cref="ButtonRefusal"/>.</summary>
    public string? Refusal { get; set; }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (m_longPressComponent is { HasTriggered: true }) return;
        if (!Interactable && Refusal is { } reason)
        {
            cToastTypeExpand.SayFailure(reason);
            return;
        }

        var system = EventSystem.Current as ExpandEventSystem;
        if (m_isButtonLocked || system is { IsLock: true })
        {
            Log.Warning("PointerUpClick Other button process is working");
            return;
        }
        if (m_pageLoad is { IsRunning: true }) return;

        ToastObject.CancelLast();
        if (system is { IsScaling: true } && pointer.Id > 0) Log.Warning("Multi Tap is not enable");
        m_isButtonLocked = true;
        try
        {
            system?.StartLock();
            var earlier = NewestLoad;
            base.OnPointerClick(pointer);
            m_pageLoad = NewestLoad == earlier ? null : NewestLoad;
        }
        finally { m_isButtonLocked = false; }
    }

    /// <summary>
    /// Makes the button grey. It can still be pressed, so that a message can tell why something isn't possible.
    /// </summary>
    public void SetGrayout(bool grayout)
    {
        LooksDisabled = grayout;
        // Enabling the button also updates its look.
        bool isEnabled = Enabled;
        Enabled = false;
        Enabled = isEnabled;
    }

    protected override void OnCreate() => m_longPressComponent = Get<cLongPressComponent>();
}
