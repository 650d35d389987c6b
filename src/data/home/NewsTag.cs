namespace kvo.database;

/// <summary>What a piece of news is about.</summary>
public enum NewsTag
{
    None = 0,
    Maintenance = 1,
    Update = 2,
    Gacha = 3,
    Event = 4,
    Campaign = 5,
    Bug = 6,
    Etc = 7,
}
