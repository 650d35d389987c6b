namespace kvo.battle;

/// <summary>Becoming somebody else, which only enemies do.</summary>
public abstract partial class Character
{
    /// <summary>The enemy that he is about to become; 0 for none.</summary>
    protected int m_modeChangeId;

    /// <summary>The state in which he goes on after it.</summary>
    protected CharacterState.Type m_startState;

    /// <summary>The motion that he was in, and how far.</summary>
    protected CharacterState.Type m_modeChangeBeforeAnimation;
    protected CharacterState.Type m_modeChangeTargetAnimation;
    protected float m_modeChangeTrackTime;

    /// <summary>It happens as soon as he waits or walks.</summary>
    public void SetModeChangeID(int id) => m_modeChangeId = id;

    public void CancelModeChangeID(int id)
    {
        if (m_modeChangeId == id) m_modeChangeId = 0;
    }

    protected virtual void ModeChange() { }
}
