namespace kvo.battle;

/// <summary>Suspends a battle: no step does anything until it is resumed.</summary>
public sealed partial class GameSystem
{
    public bool IsSuspended { get; private set; }

    /// <summary>Suspensions aren't counted: the first <see cref="Resume"/> ends all of them.</summary>
    public void Suspend() => IsSuspended = true;

    public void Resume() => IsSuspended = false;
}
