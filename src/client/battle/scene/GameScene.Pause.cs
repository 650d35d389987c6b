namespace kvo.client.battle;

/// <summary>Stopping a battle, and giving it up.</summary>
public sealed partial class GameScene
{
    public void OnMenuButton()
    {
    }
}
