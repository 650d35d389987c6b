namespace kvo.engine.loop;

/// <summary>What the game and its window tell each other.</summary>
public sealed partial class GameHost
{
    /// <summary>
    /// Raised with true when the window was minimised, with false when it is back. Losing the focus is no pause.
    /// </summary>
    public event Action<bool>? PauseChanged;

    /// <summary>Raised with false when the player turns to another window, with true at the return.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>Whether the player looks at the game's window. Without a window that is always so.</summary>
    public bool HasFocus { get; private set; } = true;

    /// <summary>
    /// Asked when the player closes the window. A handler that returns true keeps it open and has to end the game
    /// later.
    /// </summary>
    public event Func<bool>? Closing;

    /// <summary>
    /// Whether everything moves, as in a battle. The player would notice if the picture stood still for a moment.
    /// </summary>
    public bool IsInMotion { get; set; }

    /// <summary>Whether the window is closing or the game is ending. The present frame is finished first.</summary>
    public bool IsQuitting { get; private set; }

    public void Quit() => IsQuitting = true;

    public void ReportPause(bool isPaused) => PauseChanged?.Invoke(isPaused);

    public void ReportFocus(bool hasFocus)
    {
        HasFocus = hasFocus;
        FocusChanged?.Invoke(hasFocus);
    }

    /// <summary>Whether the window may close now.</summary>
    public bool ReportClosing()
    {
        foreach (var isKept in Delegate.EnumerateInvocationList(Closing))
            if (isKept()) return false;
        return true;
    }
}
