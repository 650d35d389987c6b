namespace Filter;

/// <summary>A unit in a list, with everything that filters can ask for.</summary>
public interface IFilteredUnit
{
    int AttributeId { get; }
    int ClassId { get; }

    /// <summary>The id of its rarity.</summary>
    int Rarity { get; }
    eDamageCalcType HitType { get; }

    /// <summary>How the unit moves; null if it isn't the player's.</summary>
    CharacterType.Move? MoveType { get; }

    /// <summary>Where the unit can be placed; null if it isn't the player's.</summary>
    eSummonPointType? SummonType { get; }
    bool IsLocked { get; }

    /// <summary>Whether it is part of any deck.</summary>
    bool IsInDeck { get; }
}

/// <summary>A present in a list, with everything that filters can ask for.</summary>
public interface IFilteredPresent
{
    string RewardResourceId { get; }
}

/// <summary>A piece of gear in a list, with everything that filters can ask for.</summary>
public interface IFilteredGear
{
    /// <summary>The id of its rarity. Gear has its own rarities.</summary>
    int Rarity { get; }
}
