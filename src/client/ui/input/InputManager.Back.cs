namespace kvo.client.ui;

public sealed partial class InputManager
{
    readonly List<Func<bool>> m_backHolders = [];

    /// <summary>Whether the way back is closed, because something runs that it would cut in two.</summary>
    bool IsBackHeld => IsSomethingMoving || m_backHolders.Exists(static holds => holds());

    static bool IsSomethingMoving =>
        CanvasCoverManager.Instance.IsAnyCoverCalled || WindowPageManager.Instance.IsPlayingPage();

    /// <summary>Closes the way back for as long as the condition holds.</summary>
    public void HoldBackWhile(Func<bool> condition) => m_backHolders.Add(condition);
}
