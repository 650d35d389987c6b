namespace kvo.battle;

/// <summary>
/// What the battle is doing. Only in <see cref="Start"/> and <see cref="Main"/> does time pass on the field.
/// </summary>
public enum eGamePhase
{
    None = 0,
    Start = 1,
    Main = 2,
    Victory = 3,
    Defeat = 4,
    Result = 5,
    Event = 6,
}
