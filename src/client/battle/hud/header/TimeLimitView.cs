namespace kvo.client.battle;

/// <summary>The time that is left, in battles with a limit. It pulses during the last minute.</summary>
public sealed class TimeLimitView : Component
{
    /// <summary>The last minute of the battle, in steps.</summary>
    const int TimerRedZoneCount = 1770;

    /// <summary>The caption of a time that has to be held out.</summary>
    [Template] SceneObject m_untilVictory = null!;

    /// <summary>The caption of a time within which the player has to win.</summary>
    [Template] SceneObject m_untilDefeat = null!;
    [Template] TextLabel m_Text = null!;
    [Template] TimelinePlayer m_warning = null!;
    int m_shownSeconds = -1;

    public static string GetText(int steps)
    {
        int seconds = SecondsOf(steps);
        return $"{seconds / 60:D2}:{seconds % 60:D2}";
    }

    // Hot: every frame.
    public void ActUpdate(GameTimeLimitCounter limit)
    {
        if (limit.IsDoing) Object.IsActive = true;
        if (!Object.IsActive || SecondsOf(limit.NowTime) == m_shownSeconds) return;

        m_shownSeconds = SecondsOf(limit.NowTime);
        m_untilVictory.IsActive = limit.BringsVictory;
        m_untilDefeat.IsActive = !limit.BringsVictory;
        m_Text.Text = GetText(limit.NowTime);
        m_warning.Enabled = limit.NowTime <= TimerRedZoneCount;
    }

    static int SecondsOf(int steps) => (steps + Clock.FramesPerSecond - 1) / Clock.FramesPerSecond;
}
