namespace kvo.client.ui;

public sealed partial class InputManager
{
    /// <summary>Escape counts as a click beside the screen, which the mouse never reaches.</summary>
    static readonly Vector2 BackKeyPlace = new(-1000f);

    readonly List<Func<bool>> m_backHolders = [];

    /// <summary>Whether the back key is blocked, because it would interrupt something that is running.</summary>
    bool IsBackHeld =>
        CanvasCoverManager.Instance.IsAnyCoverCalled || WindowPageManager.Instance.IsPlayingPage()
            || SceneChanger.Exists && SceneChanger.Instance.BlocksTouches
            || m_backHolders.Exists(static holds => holds());

    /// <summary>Blocks the back key as long as the condition is true.</summary>
    public void HoldBackWhile(Func<bool> condition) => m_backHolders.Add(condition);

    /// <summary>
    /// Goes back with Escape. The second half of a double press doesn't close what the first one has brought, such as a
    /// new unit after a draw. Pages that a click has opened can be left at once.
    /// </summary>
    void PressBack()
    {
        if (!IsBackHeld && PointerSystem.Current.LastClick.Accepts(Object, BackKeyPlace)) BackKeyPush();
    }
}
