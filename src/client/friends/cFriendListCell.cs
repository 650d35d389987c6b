namespace kvo.client.friends;

/// <summary>A small card of another player with one unit. No screen uses it yet.</summary>
public sealed class cFriendListCell : Component
{
    [Template] TextLabel m_nickname = null!;

    /// <summary>The icons of the same unit and its level, large and small.</summary>
    [Template] cIconBase[] m_icons = [];
    [Template] TextLabel[] m_levels = [];
    [Template] TextLabel m_unitName = null!;
    [Template] TextLabel m_lastLogin = null!;
    [Template] cFollowStateView m_followState = null!;

    public string PlayerCode { get; private set; } = "";

    public void Setup(string playerCode, Friend friend, PlayerData unit)
    {
        PlayerCode = playerCode;
        m_nickname.Text = friend.Nickname;
        foreach (var icon in m_icons) icon.Setup(new cIconKeysDataUnit(eIconType.PictureUnit, unit, unit.Id));
        foreach (var level in m_levels) cTextUtl.SetText(level, unit.Level);
        m_unitName.Text = unit.FullName;
        m_lastLogin.Text = friend.LastLoginAt.ToString("HH:mm:ss");
        m_followState.Setup(friend.IsFollowedByMe, friend.IsFollower);
    }
}

/// <summary>Shows who follows whom with one of four marks.</summary>
public sealed class cFollowStateView : Component
{
    [Template] SceneObject noneView = null!;
    [Template] SceneObject followView = null!;
    [Template] SceneObject followerView = null!;
    [Template] SceneObject mutualView = null!;

    public void Setup(bool isFollowedByMe, bool isFollower)
    {
        noneView.IsActive = !isFollowedByMe && !isFollower;
        followView.IsActive = isFollowedByMe && !isFollower;
        followerView.IsActive = !isFollowedByMe && isFollower;
        mutualView.IsActive = isFollowedByMe && isFollower;
    }
}
