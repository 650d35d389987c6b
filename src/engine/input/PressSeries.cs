namespace kvo.engine.input;

/// <summary>
/// Presses that follow each other so quickly that the later ones were begun before the player could see what the first
/// one has done.
/// </summary>
sealed class PressSeries
{
    /// <summary>After a longer pause another series begins.</summary>
    const float PauseSeconds = 0.35f;

    float m_start;
    float m_last = float.MinValue;

    public void Add(float time)
    {
        if (!GoesOnAt(time)) m_start = time;
        m_last = time;
    }

    /// <summary>Whether the player has gone on pressing without a pause from one time to another.</summary>
    public bool Lasts(float from, float to) => m_start < from && GoesOnAt(to);

    bool GoesOnAt(float time) => time - m_last <= PauseSeconds;
}
