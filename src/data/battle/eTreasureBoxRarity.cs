namespace kvo.database;

/// <summary>The chest on a circle.</summary>
public enum eTreasureBoxRarity
{
    None = 0,
    Normal = 1,
    Silver = 2,
    Gold = 3,
}
