namespace kvo.client.battle;

/// <summary>A battle that is played again rests. The player watches on or leaves it.</summary>
public sealed class cReplayPausePage : WindowCreatePage
{
    GameScene m_scene = null!;

    public void Setup(GameScene scene) => m_scene = scene;

    public void OnReplayResume() => Close();
    public void OnReplayFinish() => m_scene.OnReplayFinish();
}
