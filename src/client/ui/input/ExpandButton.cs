namespace ExpandComponent;

/// <summary>
/// A button that accepts no second press while the first one is handled: neither from inside its own listeners, nor in
/// the frames after it, nor before the page that it opens has loaded. The click that ends a long press doesn't count,
/// and neither does the second half of a double click whose first half has hit something else at this place.
/// </summary>
public sealed class ExpandButton : Button
{
    /// <summary>
    /// Whether the Enter key presses the button too. Set it for the button that the player most likely wants.
    /// </summary>
    [Template] bool m_isDecision = false;

    static bool m_isButtonLocked;

    /// <summary>The kind of the button that was clicked last. The object would keep its whole page.</summary>
    static string? s_lastKind;
    cLongPressComponent? m_longPressComponent;

    /// <summary>The load of the page for which the last click has asked, if any.</summary>
    Routine? m_pageLoad;

    static Routine? NewestLoad => WindowPageManager.Exists ? WindowPageManager.Instance.NewestLoad : null;

    /// <summary>The last click on any of these buttons.</summary>
    public static RecentClick LastClick { get; private set; }

    /// <summary>Its name without a number, which buttons have that take turns at one place, such as Speed1.</summary>
    string Kind => Name.TrimEnd([.. "0123456789"]);

    public bool IsDecision { get => m_isDecision; set => m_isDecision = value; }

    /// <summary>What a touch tells the player while the button is disabled. See <see cref="ButtonRefusal"/>.</summary>
    public string? Refusal { get; set; }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (m_longPressComponent is { HasTriggered: true }) return;
        if (!Interactable && Refusal is { } reason)
        {
            if (!IsSecondHalf(pointer)) cToastTypeExpand.SayFailure(reason);
            return;
        }

        var system = EventSystem.Current as ExpandEventSystem;
        if (m_isButtonLocked || system is { IsLock: true })
        {
            Log.Warning("PointerUpClick Other button process is working");
            return;
        }
        if (m_pageLoad is { IsRunning: true }) return;
        if (IsSecondHalf(pointer)) return;

        if (s_lastKind == null) GameHost.AtEnd(static () => (LastClick, s_lastKind) = (default, null));
        (LastClick, s_lastKind) = (RecentClick.At(pointer.Position), Kind);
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
        const string disabled = nameof(ControlState.Disabled);
        NormalTrigger = grayout ? disabled : nameof(ControlState.Normal);
        HighlightedTrigger = grayout ? disabled : nameof(ControlState.Highlighted);
        PressedTrigger = grayout ? disabled : nameof(ControlState.Pressed);
        SelectedTrigger = grayout ? disabled : nameof(ControlState.Selected);
        // Enabling the button also updates its look.
        bool isEnabled = Enabled;
        Enabled = false;
        Enabled = isEnabled;
    }

    /// <summary>
    /// Whether the click belongs to the one before it, which has opened this page or removed what lay over it. Players
    /// may close several windows quickly, whose buttons have the same name, or choose the speed of a battle, whose
    /// buttons take turns at one place.
    /// </summary>
    bool IsSecondHalf(PointerEvent pointer) => LastClick.IsRepeatedAt(pointer.Position)
        && (Object.GetAbove<IOpened>()?.OpenedAt >= LastClick.Time || Kind != s_lastKind);

    protected override void OnCreate() => m_longPressComponent = Get<cLongPressComponent>();
}
