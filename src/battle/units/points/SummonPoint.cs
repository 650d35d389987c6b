namespace kvo.battle;

/// <summary>
/// A place where units can stand. Some are sealed until somebody walks onto them, some hidden, some hold a treasure,
/// and some do good to whoever stands there.
/// </summary>
public sealed partial class SummonPoint(GameSystem battle, int id, eSummonPointType type, cMapPointData1 place)
{
    Player? m_character;

    public int Id => id;
    public eSummonPointType SummonPointType => type;
    public IReadOnlyList<int> AttributeIds { get; init; } = [];
    public eSpecialPointCategory SpecialPointCategory { get; init; }

    /// <summary>Nobody can be sent there until somebody has walked onto it.</summary>
    public bool IsSealed { get; set; }

    /// <summary>Neither seen nor used.</summary>
    public bool IsHide { get; set; }

    public bool IsSummoned => m_character is not null;
    public Player? GetSummonCharacter() => m_character;

    /// <summary>As a point of a way.</summary>
    public cMapPointData1 GetPointData() => place;

    public Vector2 GetPosition() => place.Pos;
    public bool IsMatchAttribute(int attributeId) => AttributeIds.Contains(attributeId);

    /// <summary>A new unit can be sent there.</summary>
    public bool CanSummon(CharacterDataBase data) => !IsSealed && CanPlacement(data);

    /// <summary>A unit of the field can go there, also to open the seal.</summary>
    public bool CanMove(CharacterDataBase data) => CanPlacement(data);

    /// <summary>A token can be laid on whoever stands there.</summary>
    public bool CanEnchant(CharacterDataBase data) => m_character is { IsEnchantBan: false } && Takes(data);

    /// <summary>Somebody arrives, or whoever stood there has left.</summary>
    public void SetSummonCharacter(Player? player)
    {
        if (m_character is not null)
        {
            UnloadAbility();
            m_character.StopSummonAbility();
        }
        m_character = player;
        // Whoever comes in the moment in which another one goes has landed, too.
        m_isLanding = false;
    }

    /// <summary>Puts a new unit there; false when somebody stands there.</summary>
    public bool SummonPlayer(Player? player)
    {
        if (player is null || IsSummoned) return false;

        SetSummonCharacter(player);
        player.SummonPoint = this;
        player.SetPosition(GetPosition());
        return true;
    }

    /// <summary>Whoever stands on a point that disappears leaves the field.</summary>
    public void SetHide(bool isHide)
    {
        if (IsHide == isHide) return;

        IsHide = isHide;
        if (isHide) m_character?.Evacuate(isPseudo: false);
    }

    bool CanPlacement(CharacterDataBase data) =>
        !IsHide && !IsSummoned && data.ObjectType.Has(eBattleObjectType.Player) && Takes(data);

    bool Takes(CharacterDataBase data) => Takes(data.SummonType) || Takes(data.AdditionalSummonType);

    bool Takes(eSummonPointType unitType) => type switch
    {
        eSummonPointType.Near or eSummonPointType.Far => unitType == type || unitType == eSummonPointType.All,
        eSummonPointType.All => unitType.CanSummon(),
        _ => false,
    };
}
