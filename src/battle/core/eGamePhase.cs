namespace kvo.battle;

/// <summary>
/// The phases of a battle. Time only passes on the field in <see cref="Start"/> and <see cref="Main"/>.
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
