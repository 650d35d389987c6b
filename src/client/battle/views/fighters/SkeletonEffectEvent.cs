namespace kvo.client.battle;

/// <summary>
/// Plays the events of a figure's motions: "PlaySe" is a sound, such as the swing of a weapon, and "PlayEffect" an
/// effect of the effect table on the figure.
/// </summary>
sealed class SkeletonEffectEvent(BattleViews views)
{
    const string EventName = "PlayEffect";
    const string PlaySeName = "PlaySe";

    // The number of the motion whose events are being played, and the moment that it has reached.
    int m_motion;
    float m_time;

    /// <summary>Begins with the first motion of a new fighter.</summary>
    public void Begin() => m_motion = 0;

    // Hot: everybody, every frame.
    public void Follow(BattleObject fighter)
    {
        var motion = fighter.InGameObjectData.GetInGameObjectEvent();
        float before = motion.MotionCount == m_motion && m_time <= motion.TrackTime ? m_time : 0f;
        (m_motion, m_time) = (motion.MotionCount, motion.TrackTime);
        if (motion.Motion is not { } shown) return;

        foreach (var motionEvent in shown.events)
        {
            if (motionEvent.time <= before || motionEvent.time > m_time) continue;

            if (motionEvent.name == PlaySeName) views.Sound(motionEvent.number);
            else if (motionEvent.name == EventName)
                views.Effects.Generate(motionEvent.number, fighter, fighter.GetPosition(), by: null);
        }
    }
}
