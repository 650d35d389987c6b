namespace kvo.battle;

/// <summary>Moves the player's view over the map.</summary>
public abstract class TalentActionScrollMap : TalentActionShow
{
    /// <summary>Null for the place where the view was before the clock stood still.</summary>
    Vector2? m_targetPosition;
    float m_speed;

    protected sealed override Presentation? GetPresentation(MainPhaseFunctionData data) =>
        new ScrollPresentation(m_targetPosition, m_speed);

    /// <param name="speed">In hundredths of a field unit for each frame; 0 to jump.</param>
    protected void AddExecuteFunction(GameSystem battle, Vector2? targetPosition, int speed)
    {
        m_targetPosition = targetPosition;
        m_speed = speed / 100f;
        AddMainPhaseFunction(battle);
    }
}
