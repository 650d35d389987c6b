namespace kvo.client.ui;

public sealed partial class InputManager
{
    readonly List<Func<bool>> m_backHolders = [];

    /// <summary>Whether the back key is blocked, because it would interrupt something that is running.</summary>
    bool IsBackHeld =>
        CanvasCoverManager.Instance.IsAnyCoverCalled || WindowPageManager.Instance.IsPlayingPage()
            || SceneChanger.Exists && SceneChanger.Instance.BlocksTouches
            || m_backHolders.Exists(static holds => holds());

    /// <summary>Blocks the back key as long as the condition is true.</summary>
    public void HoldBackWhile(Func<bool> condition) => m_backHolders.Add(condition);
}
