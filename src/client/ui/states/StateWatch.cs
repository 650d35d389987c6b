namespace kvo.client.ui;

/// <summary>
/// Created when the player asks for something that has to load. It tells whether the home state has changed or the
/// scene has ended meanwhile.
/// </summary>
sealed class StateWatch : IDisposable
{
    readonly BaseScene? m_scene;
    readonly IDisposable? m_subscription;
    bool m_isStateChanged;

    public StateWatch()
    {
        var scene = SceneChanger.Instance.GetNowScene();
        if (!Life.IsAlive(scene)) return;

        m_scene = scene;
        m_subscription = scene.SubscribeWindowStateManager(
            change => m_isStateChanged |= change == WindowStateManager.Event.StartChangeState);
    }

    public bool HasLeft => m_isStateChanged || m_scene is { IsAlive: false };

    public void Dispose() => m_subscription?.Dispose();
}
