using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// Whoever has borrowed a unit from somebody he doesn't know yet is asked whether he wants to follow him.
/// </summary>
static class ResultFollow
{
    /// <summary>Ends when the player has answered.</summary>
    public static IEnumerator Show()
    {
        var friends = UserData.Instance.FriendState;
        if (friends is not { SelectedRentalUnit: { } unit, SelectedFriend: { IsFollowedByMe: false } owner })
            yield break;

        yield return Wait.ForEnd(end => WindowMessagePopupManager.OpenFollowPopup(
            CanvasOrder.AboveMain, unit, owner.UserCode, owner.Rank, owner.Nickname,
            decide: () => WindowMessagePopupManager.OpenFollowingPopup(CanvasOrder.AboveMain, end), cancel: end));
    }
}
