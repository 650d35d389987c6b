namespace Filter;

/// <summary>A unit in a list, as conditions ask for it.</summary>
public interface IFilteredUnit
{
    int AttributeId { get; }
    int ClassId { get; }

    /// <summary>The id of its rarity.</summary>
    int Rarity { get; }
    eDamageCalcType HitType { get; }

    /// <summary>How the unit moves; null for whoever isn't the player's.</summary>
    CharacterType.Move? MoveType { get; }

    /// <summary>Where the unit may stand; null for whoever isn't the player's.</summary>
    eSummonPointType? SummonType { get; }
    bool IsLocked { get; }

    /// <summary>Whether it stands in some deck.</summary>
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
    /// <summary>The id of its rarity, among those of gear.</summary>
    int Rarity { get; }
}
