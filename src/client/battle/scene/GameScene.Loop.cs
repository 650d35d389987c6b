namespace kvo.client.battle;

/// <summary>
/// Moves the battle's time. Each fixed step of the engine is one step of the battle; the speed decides how often one
/// comes.
/// </summary>
public sealed partial class GameScene
{
    public const int GameMaxSpeed = 3;

    /// <summary>The speed while the player looks at a unit or places one, and when a boss falls.</summary>
    const float SlowScale = 0.3f;

    int m_gameSpeed = 1;

    public void OnSpeedButton()
    {
        m_hud.CancelSelectPlayer();
        ChangeGameSpeed(m_gameSpeed % GameMaxSpeed + 1);
    }

    public void ChangeGameSpeed(int changeSpeed)
    {
        m_gameSpeed = Math.Clamp(changeSpeed, 1, GameMaxSpeed);
        m_hud.ShowSpeed(m_gameSpeed);
    }

    void Step()
    {
        if (m_isOpen && !m_isFinished) Step(Battle!);
        CountReservedActions();
    }

    void Step(GameSystem battle)
    {
        int time = battle.GameTime;
        Tutorial.ActFixedUpdate();
        battle.Loop.Step();
        Views.FollowStep();
        if (battle.GameTime != time) NoteHash(battle);
    }

    /// <summary>The only place that changes the clock's speed during a battle.</summary>
    void UpdateGameSpeed()
    {
        float scale = ScaleOfNow(Battle!);
        if (Clock.Scale != scale) Global.SetTimeScale(scale);
    }

    float ScaleOfNow(GameSystem battle)
    {
        // The speed has to be normal again when the player leaves a paused battle, or the next scene would stand
        // still.
        if (m_isFinished) return 1f;
        if (battle.IsSuspended) return 0f;
        if (battle.Loop.IsHeld || !m_isOpen) return 1f;
        return m_hud.IsTimeSlow || Views.Jolts.IsTimeSlow ? SlowScale : m_gameSpeed;
    }
}
