namespace kvo.database;

/// <summary>How an event that holds up the battle runs beside others.</summary>
public enum eSimultaneousPattern
{
    Single = 0,
    SingleAllWait = 1,
    Concurrent = 2,
    Separation = 3,
}
