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
        if (IsBackHeld || !PointerSystem.Current.LastClick.Accepts(Object, BackKeyPlace)) return;

        PlayBackButton();
        BackKeyPush();
    }

    /// <summary>
    /// Lets the key sound like the back button that the player sees. Windows without one are heard when they close.
    /// </summary>
    static void PlayBackButton()
    {
        // The pages below a story keep their buttons, but there the key opens the list of what was said.
        if (SceneChanger.Exists && SceneChanger.Instance.HasSceneAbove) return;

        if (WindowPageManager.Instance.FrontPage?.BackButton is { IsEffective: true } button) button.Play();
    }
}
