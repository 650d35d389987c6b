namespace kvo.client.battle;

/// <summary>Time passes only here: a fixed step of the engine is a step of the battle, and speed is how often one comes.</summary>
public sealed partial class GameScene
{
    public const int GameMaxSpeed = 3;

    int m_gameSpeed = 1;

    public void ChangeGameSpeed(int changeSpeed) => m_gameSpeed = Math.Clamp(changeSpeed, 1, GameMaxSpeed);

    void Step() => Battle?.Loop.Step();

    /// <summary>Nobody else writes the clock's scale while a battle runs.</summary>
    void UpdateGameSpeed()
    {
        float scale = Battle is { IsSuspended: true } ? 0f : m_gameSpeed;
        if (Clock.Scale != scale) Global.SetTimeScale(scale);
    }
}
