namespace kvo.client.battle;

/// <summary>Tells which moments of a motion have come since the last look.</summary>
sealed class MotionWatch
{
    /// <summary>Before the first moment, which would be missed otherwise.</summary>
    const float Beginning = -1f;

    int m_motion;
    float m_before;
    float m_time;

    public void Begin() => m_motion = 0;

    /// <param name="motion">The number of the motion, because the same one may begin again.</param>
    /// <param name="time">The moment that it has reached.</param>
    public void Look(int motion, float time)
    {
        m_before = motion == m_motion && m_time <= time ? m_time : Beginning;
        (m_motion, m_time) = (motion, time);
    }

    /// <summary>Leaves out everything up to this moment, because nobody could see it.</summary>
    public void PassOver(int motion, float time) => (m_motion, m_before, m_time) = (motion, time, time);

    public bool HasPassed(float moment) => moment > m_before && moment <= m_time;
}
