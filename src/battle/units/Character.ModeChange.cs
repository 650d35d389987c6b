namespace kvo.battle;

/// <summary>Changes into another character. Only enemies do that.</summary>
public abstract partial class Character
{
    /// <summary>The enemy into which it will change; 0 for none.</summary>
    protected int m_modeChangeId;

    /// <summary>The state in which it continues after the change.</summary>
    protected CharacterState.Type m_startState;

    /// <summary>The motion before the change.</summary>
    protected CharacterState.Type m_modeChangeBeforeAnimation;
    protected CharacterState.Type m_modeChangeTargetAnimation;
    protected float m_modeChangeTrackTime;

    /// <summary>Requests the change. It happens as soon as the character waits or walks.</summary>
    public void SetModeChangeID(int id) => m_modeChangeId = id;

    public void CancelModeChangeID(int id)
    {
        if (m_modeChangeId == id) m_modeChangeId = 0;
    }

    protected virtual void ModeChange() { }
}
