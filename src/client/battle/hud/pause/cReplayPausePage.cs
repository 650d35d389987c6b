namespace kvo.client.battle;

/// <summary>The page of a paused recording: watch on, or leave.</summary>
public sealed class cReplayPausePage : WindowCreatePage
{
    GameScene m_scene = null!;

    public void Setup(GameScene scene) => m_scene = scene;

    public void OnReplayResume() => Close();
    public void OnReplayFinish() => m_scene.OnReplayFinish();
}
