/*
 * Opens yes/no popups for an item through WindowItemUsePopup instead of the plain message popup.
 * The three methods form a chain: the unit awake version supplies the text, the next one the yes
 * and no labels, and the base one passes everything to SetupYesNo, which also opens the popup or
 * hands it to the callback.
 */
namespace kvo.client.ui;

/// <summary>Questions and notices about items that are used up.</summary>
public static partial class WindowMessagePopupManager
{
    /// <summary>
    /// Only the message part of the two button texts is used; their titles are dropped.
    /// </summary>
    public static Routine? OpenBaseItemSingleUsePopup(int orderInLayer, cIconKeysData iconData, long possNum,
        long useNum, MessageData contentText,
        MessageData yesButtonText, MessageData noButtonText, Action? decide, Action? cancel,
        Action<WindowMessagePopup>? callback = null) =>
        WindowItemUsePopup.Open(iconData, possNum, useNum, orderInLayer, contentText, popup =>
            SetupYesNo(popup, yesButtonText.message, noButtonText.message, decide, cancel, callback));

    public static Routine? OpenItemSingleUsePopup(int orderInLayer, cIconKeysData iconData, long possNum, long useNum,
        MessageData contentText,
        Action? decide, Action? cancel, Action<WindowMessagePopup>? callback = null) =>
        OpenBaseItemSingleUsePopup(orderInLayer, iconData, possNum, useNum, contentText,
            cMessageExpand.GetMessage(eMessage.COMMON_BUTTON_YES), cMessageExpand.GetMessage(eMessage.COMMON_BUTTON_NO),
            decide, cancel, callback);

    public static Routine? OpenUnitAwakeItemUsePopup(int orderInLayer, cIconKeysData iconData,
        long possNum, long useNum,
        Action? decide, Action? cancel, Action<WindowMessagePopup>? callback = null) =>
        OpenItemSingleUsePopup(orderInLayer, iconData, possNum, useNum,
            cMessageExpand.GetMessage(eMessage.UNIT_AWAKE_ITEM_USE_TEXT, iconData.GetIconName()), decide,
            cancel, callback);
}
