namespace kvo.database;

/// <summary>The pages of missions.</summary>
public enum eMissionType
{
    None = 0,
    Normal = 1,
    Daily = 2,
    Weekly = 3,
    Event = 4,
    BeginnerPanel = 5,
    TotalLogin = 6,
}
