/*
 * Lists units that friends lend, judged against the player's own deck, and keeps the choice in
 * FriendState instead of in the deck. CreateInfo first turns the deck's units into their rental
 * form, and UpdateIconData passes their ids and highest level on to find the icons. Confirming
 * changes the selected friend and unit, then closes the page without a call to Save.
 */
namespace kvo.client.units;

/// <summary>
/// Chooses a friend's unit for the team. The choice stays on this machine; the server hears of it when the quest
/// begins.
/// </summary>
public sealed class cDeckViewPageSelectRentalUnit : cDeckViewPageBase
{
    [Template] Button m_friendProfileButton = null!;

    /// <summary>
    /// The deck's own units in rental form, filled by CreateInfo and read by UpdateIconData. While
    /// it is empty, the list is built for level 1.
    /// </summary>
    List<PlayerData> m_organizedUnits = [];

    static FriendState Friends => UserData.Instance.FriendState;

    public void OnPlayerProfile()
    {
        if (Choice is cIconKeysDataFriend lent) OtherProfilePage.Open(lent.FrindId, CanvasOrder.HomeDialogs);
    }

    public override void OnDecideButton()
    {
        // No choice gives the borrowed unit back. Otherwise the friend has to be selected first,
        // and the unit follows only if that succeeded.
        if (Choice is not cIconKeysDataFriend lent) Friends.UnselectFriend();
        else if (Friends.SelectFriend(lent.FrindId)) Friends.SelectRentalUnit(lent.Id);
        Close();
    }

    protected override ISearchContext CreateSearchContext() => SearchContextFactory.CreateRentalUnitSearchContext();

    protected override HomeSummonIconController.AddInfo CreateInfo()
    {
        m_organizedUnits = [..
            from own in UserData.Instance.GetPossUnitsFromInvIds(Deck.GetSlots()) ?? []
            let view = GameDataFactory.Instance.CreatePlayerData(own, isRental: true)
            where view != null
            select view];
        return new HomeSummonIconController.AddInfo
        {
            RemoveFlag = Friends.SelectedRentalUnit != null,
            CreateIconFunction = static icon => icon.IsOriginIcon = false,
            DrawIconFunction = Draw,
            PickupFunction = IsPresent,
        };
    }

    /// <summary>
    /// Deck units at levels 40 and 55 pass 55 on. For an empty deck DefaultIfEmpty supplies 1,
    /// because Max throws on an empty sequence of numbers.
    /// </summary>
    protected override IEnumerable<cIconKeysData> UpdateIconData() => Friends.FindFriendsRentalIcons(
        [.. m_organizedUnits.Select(static unit => unit.Id)],
        m_organizedUnits.Select(static unit => unit.Level).DefaultIfEmpty(1).Max(), Friends.SelectedRentalUnit);

    /// <summary>
    /// Friend and unit must both match. With no borrowed unit the right side is null, so no record
    /// counts as present.
    /// </summary>
    protected override bool IsPresent(cIconKeysData record) => record is cIconKeysDataFriend unit
        && unit.FrindId == Friends.SelectedFriend?.UserCode && unit.Id == Friends.SelectedRentalUnit?.InvId;

    protected override void OpenDetail(cIconKeysDataUnit unit) =>
        HomeWindowPageUnitDetailRework.Open((PlayerData)unit.UnitData, ignoreIfExists: true);

    protected override void Picked(cIconKeysDataUnit? unit) =>
        m_friendProfileButton.AllowUnless(unit == null ? eMessage.UNIT_CHOOSE_FIRST : null);

    void Draw(cIconBase cell)
    {
        if (cell is not { Data: cIconKeysDataFriend unit } || cell.GetIcon() is not RentalIcon icon) return;

        // The icon shows awakenings by itself.
        icon.ShowFooterStatus(m_scrollView.SortedValue is var value and not eUnitIconFaceType.AwakingAbilityCount
            ? value : eUnitIconFaceType.Level);
        // The values are already drawn here, so an icon whose friend can't be found only goes
        // without name, rank and follow mark.
        if (Friends.FindFriend(unit.FrindId) is not { } friend) return;

        icon.SetFriendInfo(friend.Nickname, friend.Rank);
        icon.SetFriendFollowImage(friend.IsMutuallyFollowing, friend.IsFollowedByMe);
    }
}
