/*
 * Lists what a cSortConfig can compare targets by, while its ascendingOrder gives the direction.
 */
namespace kvo.database;

/// <summary>The values by which the order of targets is decided.</summary>
public enum eSortConfigType
{
    None = 0,
    IsUnit = 1,
    IsToken = 2,
    IsBoss = 3,
    IsFly = 4,
    IsPhysicalAttack = 5,
    IsMagicAttack = 6,
    IsIgnoreAttack = 7,
    IsHealAttack = 8,
    /// <summary>
    /// The numbers jump from 8 to 1000 here and have further gaps below, so they can't serve as
    /// array indexes.
    /// </summary>
    RemainingHpRate = 1000,
    RemainingHpActual = 1001,
    Hp = 1002,
    Power = 1003,
    Defense = 1004,
    MagicDefense = 1005,
    IsBlock = 2000,
    ObjectDistance = 3000,
    RouteDistance = 3001,
    Hate = 4000,
    FarHate = 4001,
    SkillHate = 4002,
    Appearance = 4003,
}
