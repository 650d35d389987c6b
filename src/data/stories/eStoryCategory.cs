namespace kvo.database;

/// <summary>The owners of stories.</summary>
public enum eStoryCategory
{
    None = 0,
    Main = 1,
    Event = 2,
    Other = 3,
    Unit = 4,
    Costume = 5,
}
