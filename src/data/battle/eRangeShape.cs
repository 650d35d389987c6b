namespace kvo.database;

/// <summary>The shape of an area on the map.</summary>
public enum eRangeShape
{
    None = 0,
    Circle = 1,
    Square = 2,
    Rect = 3,
    Cross = 4,
    Laser = 5,
    CrossCenter = 6,
}
