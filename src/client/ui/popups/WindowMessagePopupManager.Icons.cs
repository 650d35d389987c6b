namespace kvo.client.shell;

/// <summary>Those that show whom or what they are about.</summary>
public static partial class WindowMessagePopupManager
{
    /// <summary>Yes follows the player, unless the follow list is full.</summary>
    public static Routine? OpenFollowPopup(int orderInLayer, UnitBasisData? unitBasisData, string playerCode, int rank, string playerName,
        Action? decide, Action? cancel, Action<WindowMessagePopup>? callback = null)
    {
        int followCount = UserData.Instance.FriendState.FollowCount;
        int maxFollow = UserData.Instance.MaxFollow;
        var message = cMessageExpand.GetMessage(eMessage.FOLLOW_WINDOW_APPLIED_FOLLOW, rank, playerName, followCount, maxFollow);
        return WindowFollowMessagePopup.Open(unitBasisData, orderInLayer, message, popup =>
        {
            popup.SetupYesNoButton(Text(eMessage.FOLLOW_TEXT_FOLLOW_ENTER), Text(eMessage.COMMON_CANCEL1), Follow, ThenClose(cancel));
            OpenOrHandOver(popup, callback);
        });

        void Follow(Action close)
        {
            if (followCount < maxFollow)
            {
                UserData.Instance.ServerAccessFollowFriend(playerCode, _ =>
                {
                    decide?.Invoke();
                    close();
                });
                return;
            }
            OpenLimitUserFollowSlot(orderInLayer + 50, cancel);
            close();
        }
    }

    public static Routine? OpenRemoveFollowPopup(int orderInLayer, string playerCode, string playerName, Action? decide, Action? cancel, Action<WindowMessagePopup>? callback = null) =>
        WindowMessagePopup.Open(orderInLayer, cMessageExpand.GetMessage(eMessage.FOLLOW_WINDOW_REMOVE_FOLLOW, playerName), popup =>
        {
            popup.SetupYesNoButton(Text(eMessage.COMMON_UNLOCK), Text(eMessage.COMMON_CANCEL1), close => UserData.Instance.ServerAccessUnFollowFriend(playerCode, _ =>
            {
                decide?.Invoke();
                close();
            }), ThenClose(cancel));
            OpenOrHandOver(popup, callback);
        });

    public static Routine? OpenLimitUserFollowSlot(int orderInLayer, Action? decide, Action<WindowMessagePopup>? callback = null) =>
        Ok(orderInLayer, eMessage.FOLLOW_WINDOW_MY_MAX, eMessage.COMMON_BUTTON_OK, decide, callback);

    // Using items

    public static Routine? OpenBaseItemSingleUsePopup(int orderInLayer, cIconKeysData iconData, long possNum, long useNum, MessageData contentText,
        MessageData yesButtonText, MessageData noButtonText, Action? decide, Action? cancel, Action<WindowMessagePopup>? callback = null) =>
        WindowItemUsePopup.Open(iconData, possNum, useNum, orderInLayer, contentText, popup =>
            SetupYesNo(popup, yesButtonText.message, noButtonText.message, decide, cancel, callback));

    public static Routine? OpenItemSingleUsePopup(int orderInLayer, cIconKeysData iconData, long possNum, long useNum, MessageData contentText,
        Action? decide, Action? cancel, Action<WindowMessagePopup>? callback = null) =>
        OpenBaseItemSingleUsePopup(orderInLayer, iconData, possNum, useNum, contentText,
            cMessageExpand.GetMessage(eMessage.COMMON_BUTTON_YES), cMessageExpand.GetMessage(eMessage.COMMON_BUTTON_NO), decide, cancel, callback);

    public static Routine? OpenUnitAwakeItemUsePopup(int orderInLayer, cIconKeysData iconData, long possNum, long useNum,
        Action? decide, Action? cancel, Action<WindowMessagePopup>? callback = null) =>
        OpenItemSingleUsePopup(orderInLayer, iconData, possNum, useNum,
            cMessageExpand.GetMessage(eMessage.UNIT_AWAKE_ITEM_USE_TEXT, iconData.GetIconName()), decide, cancel, callback);
}
