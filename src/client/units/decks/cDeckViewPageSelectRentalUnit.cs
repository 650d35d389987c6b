namespace kvo.client.units;

/// <summary>Who of the friends' units comes along. The choice stays here; the server hears of it in the sortie.</summary>
public sealed class cDeckViewPageSelectRentalUnit : cDeckViewPageBase
{
    /// <summary>Tells who is picked.</summary>
    [Template] SceneObject m_dialog = null!;
    [Template] cUnitStatusView m_paramView = null!;
    [Template] Button m_detailButton = null!;
    [Template] Button m_decisionButton = null!;
    [Template] Button m_friendProfileButton = null!;

    /// <summary>Says that nobody lends a unit that suits.</summary>
    [Template] SceneObject m_emptyText = null!;

    List<PlayerData> m_organizedUnits = [];
    (string Owner, int Unit) m_before, m_selected;
    bool m_isSelectRemove;

    static FriendState Friends => UserData.Instance.FriendState;

    public void OnDetailButton() => cToastTypeExpand.SayNotReady();
    public void OnPlayerProfile() => cToastTypeExpand.SayNotReady();

    public void OnDecideButton()
    {
        if (m_selected.Owner == "") Friends.UnselectFriend();
        else if (Friends.SelectFriend(m_selected.Owner)) Friends.SelectRentalUnit(m_selected.Unit);
        Close();
    }

    protected override ISearchContext CreateSearchContext() => SearchContextFactory.CreateRentalUnitSearchContext();

    protected override HomeSummonIconController.AddInfo DoSetup(cDeckViewStateData stateData)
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
            RemoveAction = OnRemoveIcon,
            IconSelectAction = record => OnIcon((cIconKeysDataFriend)record),
            IconLongSelectAction = static _ => cToastTypeExpand.SayNotReady(),
            CreateIconFunction = static icon => icon.IsOriginIcon = false,
            DrawIconFunction = Draw,
            PickupFunction = record => record is cIconKeysDataFriend unit && KeyOf(unit) == m_before,
        };
    }

    protected override IEnumerable<cIconKeysData> UpdateIconData() => Friends.FindFriendsRentalIcons(
        [.. m_organizedUnits.Select(static unit => unit.Id)],
        m_organizedUnits.Select(static unit => unit.Level).DefaultIfEmpty(1).Max(), Friends.SelectedRentalUnit);

    protected override void OnPageEnable()
    {
        base.OnPageEnable();
        var offers = m_scrollView.GetSelectableIcons<cIconKeysDataFriend>().ToList();
        m_emptyText.IsActive = offers.Count == 0;
        Select(offers.Find(unit => KeyOf(unit) == m_selected) ?? offers.FirstOrDefault());
    }

    static (string Owner, int Unit) KeyOf(cIconKeysDataFriend? unit) => unit == null ? ("", 0) : (unit.FrindId, unit.Id);

    void Draw(cIconBase cell)
    {
        if (cell is not { Data: cIconKeysDataFriend unit } || cell.GetIcon() is not RentalIcon icon) return;

        // The icon counts awakenings by itself.
        icon.ShowFooterStatus(
            FooterType == eUnitIconFaceType.AwakingAbilityCount ? eUnitIconFaceType.Level : FooterType);
        if (Friends.FindFriend(unit.FrindId) is not { } friend) return;

        icon.SetFriendInfo(friend.Nickname, friend.Rank);
        icon.SetFriendFollowImage(friend.IsMutuallyFollowing, friend.IsFollowedByMe);
    }

    void OnIcon(cIconKeysDataFriend unit)
    {
        if (unit.Selected) OnDecideButton();
        else Select(unit);
    }

    void OnRemoveIcon()
    {
        if (m_isSelectRemove)
        {
            OnDecideButton();
            return;
        }
        m_isSelectRemove = true;
        m_selected = ("", 0);
        m_scrollView.SelectRemoveIcon();
        ShowUnit(null);
    }

    void Select(cIconKeysDataFriend? unit)
    {
        m_isSelectRemove = false;
        m_selected = KeyOf(unit);
        if (unit != null) m_scrollView.SelectIcon(unit);
        ShowUnit(unit?.UnitData as PlayerData);
    }

    void ShowUnit(PlayerData? unit)
    {
        m_detailButton.Interactable = m_friendProfileButton.Interactable = unit != null;
        m_decisionButton.Interactable = unit != null || m_isSelectRemove;
        m_dialog.IsActive = unit != null;
        m_paramView.Setup(unit);
        ShowFigure(unit);
    }
}
