namespace Filter;

/// <summary>The groups of filter conditions. Within a group one match is enough.</summary>
public enum eFilterCategory
{
    None = 0,
    Rarity = 1,
    Attribute = 2,
    Placement = 3,
    Attack = 4,
    Lock = 5,
    Formation = 6,
    Present = 7,
    Class = 8,
    MoveType = 9,
}
