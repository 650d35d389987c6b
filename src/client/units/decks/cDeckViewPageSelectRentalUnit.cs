namespace kvo.client.units;

/// <summary>
/// Chooses a friend's unit for the team. The choice stays on this machine; the server hears of it when the quest
/// begins.
/// </summary>
public sealed class cDeckViewPageSelectRentalUnit : cDeckViewPageBase
{
    [Template] Button m_friendProfileButton = null!;

    List<PlayerData> m_organizedUnits = [];
    (string Owner, int Unit) m_before, m_selected;

    static FriendState Friends => UserData.Instance.FriendState;

    public void OnPlayerProfile() => OtherProfilePage.Open(m_selected.Owner, CanvasOrder.HomeDialogs);

    public override void OnDecideButton()
    {
        if (m_selected.Owner == "") Friends.UnselectFriend();
        else if (Friends.SelectFriend(m_selected.Owner)) Friends.SelectRentalUnit(m_selected.Unit);
        Close();
    }

    protected override ISearchContext CreateSearchContext() => SearchContextFactory.CreateRentalUnitSearchContext();

    protected override HomeSummonIconController.AddInfo CreateInfo()
    {
        m_before = Friends is { SelectedFriend: { } friend, SelectedRentalUnit: { } unit }
            ? (friend.UserCode, unit.InvId) : ("", 0);
        m_selected = m_before;
        m_organizedUnits = [..
            from own in UserData.Instance.GetPossUnitsFromInvIds(StoredDeck.GetSlots()) ?? []
            let view = GameDataFactory.Instance.CreatePlayerData(own, isRental: true)
            where view != null
            select view];
        return new HomeSummonIconController.AddInfo
        {
            RemoveFlag = m_selected.Owner != "",
            CreateIconFunction = static icon => icon.IsOriginIcon = false,
            DrawIconFunction = Draw,
            PickupFunction = record => record is cIconKeysDataFriend unit && KeyOf(unit) == m_before,
        };
    }

    protected override IEnumerable<cIconKeysData> UpdateIconData() => Friends.FindFriendsRentalIcons(
        [.. m_organizedUnits.Select(static unit => unit.Id)],
        m_organizedUnits.Select(static unit => unit.Level).DefaultIfEmpty(1).Max(), Friends.SelectedRentalUnit);

    protected override cIconKeysDataUnit? FindFirst(IReadOnlyList<cIconKeysDataUnit> free) =>
        free.FirstOrDefault(unit => KeyOf(unit) == m_selected) ?? free.FirstOrDefault();

    protected override void OpenDetail(cIconKeysDataUnit unit) =>
        HomeWindowPageUnitDetailRework.Open((PlayerData)unit.UnitData, ignoreIfExists: true);

    protected override void Picked(cIconKeysDataUnit? unit)
    {
        m_selected = KeyOf(unit);
        m_friendProfileButton.AllowUnless(unit == null ? eMessage.UNIT_CHOOSE_FIRST : null);
    }

    static (string Owner, int Unit) KeyOf(cIconKeysDataUnit? unit) =>
        unit is cIconKeysDataFriend lent ? (lent.FrindId, lent.Id) : ("", 0);

    void Draw(cIconBase cell)
    {
        if (cell is not { Data: cIconKeysDataFriend unit } || cell.GetIcon() is not RentalIcon icon) return;

        // The icon shows awakenings by itself.
        icon.ShowFooterStatus(
            FooterType == eUnitIconFaceType.AwakingAbilityCount ? eUnitIconFaceType.Level : FooterType);
        if (Friends.FindFriend(unit.FrindId) is not { } friend) return;

        icon.SetFriendInfo(friend.Nickname, friend.Rank);
        icon.SetFriendFollowImage(friend.IsMutuallyFollowing, friend.IsFollowedByMe);
    }
}
