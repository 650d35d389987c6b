namespace kvo.client.battle;

/// <summary>Whom the player takes into a battle, as he owned them then.</summary>
/// <param name="Units">In the order of their slots.</param>
/// <param name="RentalUnit">Lent by a friend.</param>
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

    /// <summary>As they fight: whoever has no card any more stays at home.</summary>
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
