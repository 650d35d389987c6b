namespace kvo.client.ui;

public sealed partial class InputManager
{
    readonly List<Func<bool>> m_backHolders = [];

    /// <summary>Whether the back key is blocked, because it would interrupt something that is running.</summary>
    bool IsBackHeld =>
        CanvasCoverManager.Instance.IsAnyCoverCalled || WindowPageManager.Instance.IsPlayingPage()
            || SceneChanger.Exists && SceneChanger.Instance.BlocksTouches
            || m_backHolders.Exists(static holds => holds());

    /// <summary>
    /// Whether the last press of Escape has led to a page that nobody has read yet, such as a new unit after a draw.
    /// The second half of a double press must not close that. Pages that a click has opened can be left at once.
    /// </summary>
    bool IsBackTooSoon =>
        Front is { } page && LastBack.HasOpened(page) && LastBack.IsLaterThan(PointerSystem.Current.LastClick);

    /// <summary>Blocks the back key as long as the condition is true.</summary>
    public void HoldBackWhile(Func<bool> condition) => m_backHolders.Add(condition);
}
