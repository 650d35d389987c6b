/*
 * Adds following and unfollowing to the shared profile card. Both buttons open a popup whose
 * callback is ShowChange, which plays a toast and reads the follow state again. No copy of the
 * friend is kept here, only the code.
 */
namespace kvo.client.friends;

/// <summary>The card of another player, whom the player can follow there.</summary>
public sealed partial class OtherProfilePage : MyProfilePage
{
    [Template] Button m_followButton = null!;
    [Template] Button m_removeFollowButton = null!;
    [Template] TextLabel m_followNumText = null!;
    [Template] TextLabel m_followNumMaxText = null!;
    [Template] TextLabel m_playerLoginDateText = null!;

    string m_friendPlayerCode = "";

    /// <summary>
    /// Looked up at each use, so it gives the present entry, or null once the player is no longer
    /// in FriendState.
    /// </summary>
    Friend? FriendData => UserData.Instance.FriendState.FindFriend(m_friendPlayerCode);

    public void OnFollow()
    {
        if (FriendData is { } friend)
            WindowMessagePopupManager.OpenFollowPopup(CanvasOrder.AboveMain, null, friend.UserCode, friend.Rank,
                friend.Nickname, () => ShowChange(eMessage.FOLLOW_TEXT_2), cancel: null);
    }

    public void OnRemoveFollow()
    {
        if (FriendData is { } friend)
            WindowMessagePopupManager.OpenRemoveFollowPopup(CanvasOrder.AboveMain, friend.UserCode, friend.Nickname,
                () => ShowChange(eMessage.TOAST_9), cancel: null);
    }

    /// <summary>
    /// Refreshes the counts and buttons too, since following changes both.
    /// </summary>
    void ShowChange(eMessage message)
    {
        PlayToast(message);
        SetupFollowState();
    }

    void SetupFollowState()
    {
        cTextUtl.SetText(m_followNumMaxText, UserData.Instance.MaxFollow);
        cTextUtl.SetText(m_followNumText, UserData.Instance.FriendState.FollowCount);
        // The counts above belong to the player and are shown in any case. Without a friend entry,
        // the login text and the buttons stay as they were.
        if (FriendData is not { } friend) return;

        m_playerLoginDateText.Text = ExtraDefine.GetLastLoginTimeText(friend.LastLoginAt);
        // The two buttons are opposites, so exactly one of them is active.
        m_followButton.Object.IsActive = !friend.IsFollowedByMe;
        m_removeFollowButton.Object.IsActive = friend.IsFollowedByMe;
    }
}
