namespace kvo.battle;

/// <summary>What one call of the battle's step did.</summary>
public enum StepResult
{
    /// <summary>Time has passed on the field.</summary>
    Normal,

    /// <summary>The clock stands still while something is told.</summary>
    Held,

    /// <summary>A recorded command has ended the step before anybody moved.</summary>
    Interrupted,

    /// <summary>Nothing has happened, because the battle is suspended.</summary>
    Suspended,

    /// <summary>The battle hasn't begun, or is decided.</summary>
    Over,
}
