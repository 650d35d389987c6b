namespace kvo.client.battle;

/// <summary>The units that the player takes into a battle, as they were at that moment.</summary>
/// <param name="Units">In the order of their places in the deck.</param>
/// <param name="RentalUnit">A unit lent by a friend.</param>
/// <param name="Bom">The support unit.</param>
public sealed record BattleTeam(IReadOnlyList<UnitBasisData> Units, UnitBasisData? RentalUnit, UnitBasisData? Bom)
{
    public static BattleTeam OfSelectedDeck()
    {
        var user = UserData.Instance;
        var deck = SelectedDeck;
        return new([.. deck.GetSlots().Select(user.GetPossUnitFromInvId).OfType<UnitBasisData>()],
            user.FriendState.SelectedRentalUnit, user.GetPossBomFromInvId(deck.GetBom()));
    }

    public static DeckData SelectedDeck =>
        UserData.Instance.GetFormationData().Chosen;

    /// <summary>Turns the units into fighters. A unit whose card no longer exists is left out.</summary>
    public IReadOnlyList<PlayerData> CreateRoster()
    {
        var factory = GameDataFactory.Instance;
        PlayerData?[] roster =
        [
            .. Units.Select(unit => factory.CreatePlayerData(unit, isRental: false)),
            factory.CreatePlayerData(RentalUnit, isRental: true), factory.CreateBomData(Bom),
        ];
        return [.. roster.OfType<PlayerData>()];
    }
}
