namespace kvo.client.battle;

/// <summary>
/// Plays the events of a figure's motions: "PlaySe" is a sound, such as the swing of a weapon, and "PlayEffect" an
/// effect of the effect table on the figure.
/// </summary>
sealed class SkeletonEffectEvent(BattleViews views)
{
    const string EventName = "PlayEffect";
    const string PlaySeName = "PlaySe";

    readonly MotionWatch m_watch = new();

    /// <summary>Begins with the first motion of a new fighter.</summary>
    public void Begin() => m_watch.Begin();

    /// <summary>
    /// Called while the figure can't be seen. Otherwise all its events would come when it is seen again.
    /// </summary>
    public void PassOver(BattleObject fighter)
    {
        var motion = fighter.InGameObjectData.GetInGameObjectEvent();
        m_watch.PassOver(motion.MotionCount, motion.TrackTime);
    }

    // Hot: every fighter, every frame.
    public void Follow(BattleObject fighter)
    {
        var motion = fighter.InGameObjectData.GetInGameObjectEvent();
        m_watch.Look(motion.MotionCount, motion.TrackTime);
        if (motion.Motion is not { } shown) return;

        foreach (var motionEvent in shown.events)
        {
            if (!m_watch.HasPassed(motionEvent.time)) continue;

            if (motionEvent.name == PlaySeName) views.Sound(motionEvent.number);
            else if (motionEvent.name == EventName)
                views.Effects.Generate(motionEvent.number, fighter, fighter.GetPosition(), by: null);
        }
    }
}
