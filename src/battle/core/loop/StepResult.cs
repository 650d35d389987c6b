namespace kvo.battle;

/// <summary>What one call of the battle's step did.</summary>
public enum StepResult
{
    /// <summary>The field moved, and the clock with it.</summary>
    Normal,

    /// <summary>The clock stands still while something is told.</summary>
    Held,

    /// <summary>A recorded command ended the step before anybody moved.</summary>
    Interrupted,

    /// <summary>Nothing at all happened: somebody suspended the battle.</summary>
    Suspended,

    /// <summary>The battle hasn't begun, or is decided.</summary>
    Over,
}
