namespace kvo.client.friends;

/// <summary>The card of another player, with the three units that this player lends.</summary>
public sealed class FriendListItem : ScrollContentBase<FriendListNode>
{
    const int Slots = 3;

    [Template] TextLabel m_playerNameText = null!;
    [Template] TextLabel m_playerRankText = null!;
    [Template] TextLabel m_playerCodeText = null!;
    [Template] TextLabel m_playerLoginDateText = null!;
    [Template] TextLabel m_followerNumText = null!;

    /// <summary>Copied for each lent unit.</summary>
    [Template] UnitSlotIcon m_rentalUnitIconBase = null!;
    [Template] SceneObject m_lendContentRoot = null!;
    [Template] Button m_followButton = null!;
    [Template] Button m_removeFollowButton = null!;

    UnitSlotIcon[] m_leadUnitIcons = [];

    public string FriendCode { get; private set; } = "";

    public Action<string>? OnFollowAction { get; set; }
    public Action<string>? OnRemoveFollowAction { get; set; }
    public Action<string>? OnPlayerDetailAction { get; set; }

    public void Setup(string friendPlayerCode)
    {
        FriendCode = friendPlayerCode;
        if (UserData.Instance.FriendState.FindFriend(friendPlayerCode) is not { } friend) return;

        m_playerCodeText.Text = friend.UserCode;
        m_playerNameText.Text = friend.Nickname;
        cTextUtl.SetText(m_playerRankText, friend.Rank);
        cTextUtl.SetText(m_followerNumText, friend.FollowerCount);
        m_playerLoginDateText.Text = ExtraDefine.GetLastLoginTimeText(friend.LastLoginAt);
        if (m_leadUnitIcons.Length == 0)
            m_leadUnitIcons = [.. Enumerable.Range(0, Slots).Select(_ => MakeSlot())];
        m_rentalUnitIconBase.Object.IsActive = false;
        for (int i = 0; i < Slots; i++) ShowLent(m_leadUnitIcons[i], friend.RentalUnits.ElementAtOrDefault(i));
        m_followButton.Object.IsActive = !friend.IsFollowedByMe;
        m_removeFollowButton.Object.IsActive = friend.IsFollowedByMe;
    }

    public void OnFollow() => OnFollowAction?.Invoke(FriendCode);
    public void OnRemoveFollow() => OnRemoveFollowAction?.Invoke(FriendCode);
    public void OnPlayerDetail() => OnPlayerDetailAction?.Invoke(FriendCode);

    UnitSlotIcon MakeSlot()
    {
        var slot = m_rentalUnitIconBase.Object.Copy(m_lendContentRoot).Get<UnitSlotIcon>()!;
        slot.OnDetail = static unit =>
            HomeWindowPageUnitDetailRework.Open((PlayerData)unit.UnitData, ignoreIfExists: true);
        return slot;
    }

    static void ShowLent(UnitSlotIcon icon, UnitBasisData? lent)
    {
        icon.Object.IsActive = true;
        var unit = GameDataFactory.Instance.CreatePlayerData(lent, isRental: true);
        icon.Setup(unit == null ? null : new cIconKeysDataUnit(eIconType.DeckUnit, unit, unit.Id));
    }
}
