namespace kvo.battle;

/// <summary>A place where units can stand.</summary>
public sealed partial class SummonPoint(int id, eSummonPointType type, cMapPointData1 place)
{
    Player? m_character;

    public int Id => id;
    public eSummonPointType SummonPointType => type;

    /// <summary>As a point of a way.</summary>
    public cMapPointData1 GetPointData() => place;

    public Vector2 GetPosition() => place.Pos;

    /// <summary>Nobody can be sent there until somebody has walked onto it.</summary>
    public bool IsSealed { get; set; }

    /// <summary>Neither seen nor used.</summary>
    public bool IsHide { get; private set; }

    public IReadOnlyList<int> AttributeIds { get; init; } = [];
    public bool IsMatchAttribute(int attributeId) => AttributeIds.Contains(attributeId);

    public bool IsSummoned => m_character is not null;
    public Player? GetSummonCharacter() => m_character;

    /// <summary>Somebody arrives, or whoever stood there has left.</summary>
    public void SetSummonCharacter(Player? player) => throw new NotImplementedException();

    /// <summary>Puts a new unit there; false when somebody stands there.</summary>
    public bool SummonPlayer(Player? player) => throw new NotImplementedException();

    /// <summary>A new unit can be sent there.</summary>
    public bool CanSummon(PlayerData data) => throw new NotImplementedException();

    /// <summary>A unit of the field can go there, also to open the seal.</summary>
    public bool CanMove(PlayerData data) => throw new NotImplementedException();

    /// <summary>A token can be laid on whoever stands there.</summary>
    public bool CanEnchant(PlayerData data) => throw new NotImplementedException();

    /// <summary>Whoever stands on a point that disappears leaves the field.</summary>
    public void SetHide(bool isHide) => throw new NotImplementedException();
}
