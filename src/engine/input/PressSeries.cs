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

    /// <param name="earliest">The first moment at which the press can have come. The last one is now.</param>
    public void Add(float earliest)
    {
        if (!GoesOnAt(earliest)) m_start = earliest;
        m_last = Clock.UnscaledNow;
    }

    /// <summary>Whether the player has gone on pressing without a pause from one time to another.</summary>
    public bool Lasts(float from, float to) => m_start < from && GoesOnAt(to);

    bool GoesOnAt(float time) => time - m_last <= PauseSeconds;
}
