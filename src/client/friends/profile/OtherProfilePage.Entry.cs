/*
 * Opens another player's card from the Friend entry held in UserData. The card's contents come
 * from that entry as it was when Open was called, while the follow state is looked up again by
 * player code.
 */
using ServerData;

namespace kvo.client.friends;

public sealed partial class OtherProfilePage
{
    /// <summary>Opens the card of another player. Nothing happens if that player is no longer known here.</summary>
    public static void Open(string friendPlayerCode, int orderInLayer, Action<OtherProfilePage>? callback = null)
    {
        if (UserData.Instance.FriendState.FindFriend(friendPlayerCode) is not { } friend) return;

        WindowPageManager.Instance.CreateWindowAsync<OtherProfilePage>("UI/Menu/Menu_Other_Profile.prefab", page =>
        {
            // Must be set before SetupFollowState, which finds the friend by this code.
            page.m_friendPlayerCode = friendPlayerCode;
            // Only the card and the skin are known here, which is enough for the figure.
            page.Setup(LendUnitStateData.Create(friend), new UnitBasisData(
                new PlayerUnit { cardId = friend.FavUnitCardId, skinId = friend.FavUnitSkinId }), orderInLayer);
            page.SetupFollowState();
            OpenOnTop(page);
            callback?.Invoke(page);
        }, ignoreIfStateChanged: true);
    }
}
