namespace kvo.client.battle;

/// <summary>
/// What is written into somebody's motions besides his limbs: "PlaySe" lets him be heard, such as the swing of his
/// weapon, and "PlayEffect" shows an effect of the effect table on him.
/// </summary>
sealed class SkeletonEffectEvent(BattleViews views)
{
    const string EventName = "PlayEffect";
    const string PlaySeName = "PlaySe";

    // How far his motion has come.
    int m_motion;
    float m_time;

    /// <summary>Somebody new begins his first motion.</summary>
    public void Begin() => m_motion = 0;

    // Hot: everybody, every frame.
    public void Follow(BattleObject one)
    {
        var motion = one.InGameObjectData.GetInGameObjectEvent();
        float before = motion.MotionCount == m_motion && m_time <= motion.TrackTime ? m_time : 0f;
        (m_motion, m_time) = (motion.MotionCount, motion.TrackTime);
        if (motion.Motion is not { } shown) return;

        foreach (var happening in shown.events)
        {
            if (happening.time <= before || happening.time > m_time) continue;

            if (happening.name == PlaySeName) views.Sound(happening.number);
            else if (happening.name == EventName)
                views.Effects.Generate(happening.number, one, one.GetPosition(), by: null);
        }
    }
}
