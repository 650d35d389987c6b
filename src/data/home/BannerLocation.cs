namespace kvo.database;

/// <summary>The place where a banner is shown.</summary>
public enum BannerLocation
{
    None = 0,
    News = 1,
    HomeBottomLeft = 2,
    HomeTopRight = 3,
    HomeBottomRight = 4,
    QuestBottomLeft = 5,
}
