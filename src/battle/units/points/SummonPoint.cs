namespace kvo.battle;

/// <summary>
/// A place where units can stand. A circle can be sealed until a unit walks onto it, hidden, hold a treasure, or help
/// those who stand there.
/// </summary>
public sealed partial class SummonPoint(GameSystem battle, int id, eSummonPointType type, cMapPointData1 place)
{
    Player? m_character;

    public int Id => id;
    public eSummonPointType SummonPointType => type;
    public IReadOnlyList<int> AttributeIds { get; init; } = [];
    public eSpecialPointCategory SpecialPointCategory { get; init; }

    /// <summary>Whether no unit can be sent there until another one has walked onto it.</summary>
    public bool IsSealed { get; set; }

    /// <summary>Whether it is invisible and unused.</summary>
    public bool IsHide { get; set; }

    public bool IsSummoned => m_character is not null;
    public Player? GetSummonCharacter() => m_character;

    /// <summary>The circle as a point of a way.</summary>
    public cMapPointData1 GetPointData() => place;

    public Vector2 GetPosition() => place.Pos;
    public bool IsMatchAttribute(int attributeId) => AttributeIds.Contains(attributeId);

    /// <summary>Whether a new unit can be sent there.</summary>
    public bool CanSummon(CharacterDataBase data) => !IsSealed && CanPlacement(data);

    /// <summary>Whether a unit of the field can move there, also to open the seal.</summary>
    public bool CanMove(CharacterDataBase data) => CanPlacement(data);

    /// <summary>Whether a token can be put on the unit that stands there.</summary>
    public bool CanEnchant(CharacterDataBase data) => m_character is { IsEnchantBan: false } && Takes(data);

    /// <summary>Called when a unit arrives, or when the one that stood there has left (null).</summary>
    public void SetSummonCharacter(Player? player)
    {
        if (m_character is not null)
        {
            UnloadAbility();
            m_character.StopSummonAbility();
        }
        m_character = player;
        // A unit that arrives in the moment in which another one leaves counts as new.
        m_isLanding = false;
    }

    /// <summary>Puts a new unit there. False when the circle is occupied.</summary>
    public bool SummonPlayer(Player? player)
    {
        if (player is null || IsSummoned) return false;

        SetSummonCharacter(player);
        player.SummonPoint = this;
        player.SetPosition(GetPosition());
        return true;
    }

    /// <summary>Shows or hides the circle. A unit that stands on it leaves the field when it is hidden.</summary>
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
