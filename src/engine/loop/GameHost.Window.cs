namespace kvo.engine.loop;

/// <summary>What the window tells the game.</summary>
public sealed partial class GameHost
{
    /// <summary>
    /// Raised with true when the window was minimised, with false when it is back. Losing the focus is no pause.
    /// </summary>
    public event Action<bool>? PauseChanged;

    /// <summary>
    /// Whether somebody wants to close the window, or the game wants to end. The frame that runs is finished first.
    /// </summary>
    public bool IsQuitting { get; private set; }

    public void Quit() => IsQuitting = true;

    public void ReportPause(bool isPaused) => PauseChanged?.Invoke(isPaused);
}
