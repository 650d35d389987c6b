using System.Collections;

namespace kvo.client.battle;

/// <summary>Asks the player whether to follow the person who lent a unit, if they don't know each other yet.</summary>
static class ResultFollow
{
    /// <summary>Ends when the player has answered.</summary>
    public static IEnumerator Show()
    {
        var friends = UserData.Instance.FriendState;
        if (friends.SelectedRentalUnit is not { } unit || friends.TakeOwnerToFollow() is not { } owner) yield break;

        yield return Wait.ForEnd(end => WindowMessagePopupManager.OpenFollowPopup(
            CanvasOrder.AboveMain, unit, owner.UserCode, owner.Rank, owner.Nickname,
            decide: () => WindowMessagePopupManager.OpenFollowingPopup(CanvasOrder.AboveMain, end), cancel: end,
            static popup =>
            {
                popup.ComesUnasked = true;
                popup.OpenAsDialog();
            }));
    }
}
