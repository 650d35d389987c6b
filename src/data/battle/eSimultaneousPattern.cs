namespace kvo.database;

/// <summary>How an event that stops the battle is combined with others.</summary>
public enum eSimultaneousPattern
{
    Single = 0,
    SingleAllWait = 1,
    Concurrent = 2,
    Separation = 3,
}
