namespace Filter;

/// <summary>A unit in a list, as conditions ask for it.</summary>
public interface IFilteredUnit
{
    int AttributeId { get; }
    int ClassId { get; }

    /// <summary>A row of the rarities.</summary>
    int Rarity { get; }
    eDamageCalcType HitType { get; }

    /// <summary>None for whoever isn't the player's.</summary>
    CharacterType.Move? MoveType { get; }

    /// <summary>None for whoever isn't the player's.</summary>
    eSummonPointType? SummonType { get; }
    bool IsLocked { get; }

    /// <summary>It stands in some deck.</summary>
    bool IsInDeck { get; }
}

/// <summary>A present in a list.</summary>
public interface IFilteredPresent
{
    string RewardResourceId { get; }
}

/// <summary>Gear in a list.</summary>
public interface IFilteredGear
{
    /// <summary>A row of the gear's rarities.</summary>
    int Rarity { get; }
}
