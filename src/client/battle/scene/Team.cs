namespace kvo.client.battle;

/// <summary>Whom the player takes into a battle.</summary>
static class Team
{
    /// <summary>In the order of their slots, then the borrowed unit, then the support unit.</summary>
    public static List<PlayerData> OfSelectedDeck()
    {
        var user = UserData.Instance;
        var factory = GameDataFactory.Instance;
        var deck = user.GetFormationData().GetDeckData(cSaveUtl.Load(cSaveUtl.SaveKind.SelectDeck, 1));
        PlayerData?[] team =
        [
            .. deck.GetSlots().Select(factory.CreatePossUnitFromInvId),
            factory.CreatePlayerData(user.FriendState.SelectedRentalUnit, isRental: true),
            factory.CreatePossBomFromInvId(deck.GetBom()),
        ];
        return [.. team.OfType<PlayerData>()];
    }
}
