namespace ExpandComponent;

/// <summary>
/// A button that lets no second press through while one is being dealt with: not from inside its own listeners, and not
/// in the frames after it. The click that ends a long press doesn't count.
/// </summary>
public sealed class ExpandButton : Button
{
    /// <summary>Whether Enter presses the button, too: it is what we hope the player does next.</summary>
    [Template] bool m_isDecision = false;

    static bool m_isButtonLocked;
    cLongPressComponent? m_longPressComponent;

    public bool IsDecision => m_isDecision;

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (m_longPressComponent is { HasTriggered: true }) return;

        var system = EventSystem.Current as ExpandEventSystem;
        if (m_isButtonLocked || system is { IsLock: true })
        {
            Log.Warning("PointerUpClick Other button process is working");
            return;
        }
        if (system is { IsScaling: true } && pointer.Id > 0) Log.Warning("Multi Tap is not enable");
        m_isButtonLocked = true;
        try
        {
            system?.StartLock();
            base.OnPointerClick(pointer);
        }
        finally { m_isButtonLocked = false; }
    }

    /// <summary>Greys the button. It can still be pressed, to say why something can't be paid.</summary>
    public void SetGrayout(bool grayout)
    {
        const string disabled = nameof(ControlState.Disabled);
        NormalTrigger = grayout ? disabled : nameof(ControlState.Normal);
        HighlightedTrigger = grayout ? disabled : nameof(ControlState.Highlighted);
        PressedTrigger = grayout ? disabled : nameof(ControlState.Pressed);
        SelectedTrigger = grayout ? disabled : nameof(ControlState.Selected);
        // Switching on shows the state again.
        bool isEnabled = Enabled;
        Enabled = false;
        Enabled = isEnabled;
    }

    protected override void OnCreate() => m_longPressComponent = Get<cLongPressComponent>();
}
