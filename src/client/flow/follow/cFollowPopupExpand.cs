/*
 * Opens the popups that ask before following or unfollowing a player, as extension members of the
 * popup manager. Both build the message first, wire the buttons once the popup exists, and then
 * pass it to OpenOrHandOver with the caller's callback. The yes handlers receive the popup's close
 * action; when they send a request, they run the caller's action and close in the reply.
 */
namespace kvo.client.flow;

/// <summary>The popups about following players.</summary>
public static class cFollowPopupExpand
{
    extension(WindowMessagePopupManager)
    {
        /// <summary>Asks whether to follow a player, unless the player's list is full.</summary>
        public static Routine? OpenFollowPopup(int orderInLayer, UnitBasisData? unitBasisData, string playerCode,
            int rank, string playerName,
            Action? decide, Action? cancel, Action<WindowMessagePopup>? callback = null)
        {
            // Read once and captured by Follow, so the limit is checked against the same two
            // numbers that the message shows.
            int followCount = UserData.Instance.FriendState.FollowCount;
            int maxFollow = UserData.Instance.MaxFollow;
            var message = cMessageExpand.GetMessage(eMessage.FOLLOW_WINDOW_APPLIED_FOLLOW, rank, playerName,
                followCount, maxFollow);
            return WindowFollowMessagePopup.Open(unitBasisData, orderInLayer, message, popup =>
            {
                popup.SetupYesNoButton(Text(eMessage.FOLLOW_TEXT_FOLLOW_ENTER), Text(eMessage.COMMON_CANCEL1), Follow,
                    WindowMessagePopupManager.ThenClose(cancel));
                WindowMessagePopupManager.OpenOrHandOver(popup, callback);
            });

            void Follow(Action close)
            {
                // An equal count is already full: at 50 of 50 no request is sent, at 49 of 50 it
                // is.
                if (followCount >= maxFollow)
                {
                    // This popup is still open here, so the next one gets a higher order. The
                    // cancel action goes along with it instead of being run here, and decide is
                    // not called.
                    WindowMessagePopupManager.OpenLimitUserFollowSlot(orderInLayer + 50, cancel);
                    close();
                    return;
                }
                // The other player may have deleted the account since the list was loaded.
                ServerAccessManager.Instance.SearchFriend(playerCode, found =>
                {
                    if (found.friend != null) UserData.Instance.ServerAccessFollowFriend(playerCode, _ => End(decide));
                    else
                    {
                        cToastTypeExpand.SayFailure(Text(eMessage.FOLLOW_PLAYER_GONE));
                        End(cancel);
                    }
                }, onError: null);

                // Both outcomes of the search end here, the caller's action first and the closing
                // second. A successful follow arrives with decide, a vanished player with cancel.
                void End(Action? goOn)
                {
                    goOn?.Invoke();
                    close();
                }
            }
        }

        public static Routine? OpenRemoveFollowPopup(
            int orderInLayer, string playerCode, string playerName, Action? decide, Action? cancel,
            Action<WindowMessagePopup>? callback = null)
        {
            var message = cMessageExpand.GetMessage(eMessage.FOLLOW_WINDOW_REMOVE_FOLLOW, playerName);
            return WindowMessagePopup.Open(orderInLayer, message, popup =>
            {
                popup.SetupYesNoButton(Text(eMessage.COMMON_UNLOCK), Text(eMessage.COMMON_CANCEL1), Unfollow,
                    WindowMessagePopupManager.ThenClose(cancel));
                WindowMessagePopupManager.OpenOrHandOver(popup, callback);
            });

            void Unfollow(Action close) => UserData.Instance.ServerAccessUnFollowFriend(playerCode, _ =>
            {
                decide?.Invoke();
                close();
            });
        }
    }

    static string Text(eMessage message) => cMessageExpand.GetText(message);
}
