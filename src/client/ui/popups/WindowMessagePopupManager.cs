/*
 * Builds the shared yes/no and OK popups from message keys. A public method picks its message and
 * button label and calls Ask, YesNo or Ok, which look up the texts and go on to BaseYesNoWindow or
 * BaseOkWindow. These create a WindowMessagePopup, wrap the caller's actions in ThenClose so that
 * an answer closes the popup, and end in OpenOrHandOver, which opens the page or leaves that to
 * the callback.
 */
namespace kvo.client.ui;

/// <summary>
/// The popups that several screens use. Without a callback the popup opens at once, with a dimmed panel in the main
/// layer; with one, the callback has to open it.
/// </summary>
public static partial class WindowMessagePopupManager
{
    /// <summary>
    /// Both buttons close the popup even when their action is null. Back takes the cancel path, so
    /// it closes it too.
    /// </summary>
    public static Routine? BaseYesNoWindow(int orderInLayer, MessageData contentTitle, string yesText, string noText,
        Action? decideAction,
        Action? cancelAction = null, Action<WindowMessagePopup>? callback = null) =>
        WindowMessagePopup.Open(orderInLayer, contentTitle,
            popup => SetupYesNo(popup, yesText, noText, decideAction, cancelAction, callback));

    /// <summary>
    /// Only the decide action is set here. Back runs the cancel action, which is null, so it
    /// doesn't close this popup: the player has to press OK.
    /// </summary>
    public static Routine? BaseOkWindow(int orderInLayer, MessageData contentTitle, string okText, Action? decideAction,
        Action<WindowMessagePopup>? callback = null) =>
        WindowMessagePopup.Open(orderInLayer, contentTitle, popup =>
        {
            popup.SetupOkButton(okText, ThenClose(decideAction));
            OpenOrHandOver(popup, callback);
        });

    // Friends

    public static Routine? OpenFollowingPopup(int orderInLayer, Action? decide, Action? cancel = null,
        Action<WindowMessagePopup>? callback = null) =>
        Ok(orderInLayer, eMessage.FOLLOW_TEXT_2, eMessage.COMMON_BUTTON_OK, decide, callback);

    public static Routine? OpenLimitUserFollowSlot(int orderInLayer, Action? decide,
        Action<WindowMessagePopup>? callback = null) =>
        Ok(orderInLayer, eMessage.FOLLOW_WINDOW_MY_MAX, eMessage.COMMON_BUTTON_OK, decide, callback);

    // Stories

    public static Routine? OpenStoryPlay(int orderInLayer, string storyTitle, bool isNextPlayMode, Action? decide,
        Action? cancel, Action<WindowMessagePopup>? callback = null) =>
        YesNo(orderInLayer, isNextPlayMode ? eMessage.STORY_NEXT_PLAY : eMessage.STORY_PLAY, eMessage.COMMON_PLAY,
            decide, cancel, callback, storyTitle);

    /// <summary>
    /// needLevel fills the message's argument: with 12, GetMessage receives 12 as its only value.
    /// What the yes button leads to is up to decide.
    /// </summary>
    public static Routine? OpenStoryLockedLevel(int orderInLayer, int needLevel, Action? decide, Action? cancel,
        Action<WindowMessagePopup>? callback = null) =>
        YesNo(orderInLayer, eMessage.STORY_MOVE_LEVEL_UP, eMessage.UNIT_AUTO_SELECT_REINFORCE_TITLE, decide, cancel,
            callback, needLevel);

    public static Routine? OpenStoryNotPossItem(int orderInLayer, string itemNameText, Action? decide, Action? cancel,
        Action<WindowMessagePopup>? callback = null) =>
        YesNo(orderInLayer, eMessage.STORY_NOT_POSS_STORY_MOVE_SHOP, eMessage.COMMON_MOVE_SHOP, decide, cancel,
            callback, itemNameText);

    public static Routine? OpenNextStoryEpisodePlay(int orderInLayer, Action? decide, Action? cancel,
        Action<WindowMessagePopup>? callback = null) =>
        YesNo(orderInLayer, eMessage.STORY_CHECK_NEXT_PLAY, eMessage.COMMON_PLAY, decide, cancel, callback);

    // Shortages and warnings

    public static Routine? OpenNotPossUnit(int orderInLayer, Action? decide,
        Action<WindowMessagePopup>? callback = null) =>
        Ok(orderInLayer, eMessage.COMMON_NOT_POSS_UNIT, eMessage.COMMON_CLOSE, decide, callback);

    /// <summary>
    /// The single button is labelled close, so decide runs when the notice is dismissed with it,
    /// not on a consent.
    /// </summary>
    public static Routine? OpenNotEnoughItem(int orderInLayer, string itemName, Action? decide,
        Action<WindowMessagePopup>? callback = null) =>
        Ok(orderInLayer, eMessage.GACHA_SHORTAGE, eMessage.COMMON_CLOSE, decide, callback, itemName);

    /// <summary>Says where the item comes from. It offers no purchase, because nothing leads to one.</summary>
    public static Routine? OpenNotEnoughWallet(int orderInLayer, string itemName, Action? decide,
        Action<WindowMessagePopup>? callback = null) =>
        Ok(orderInLayer, eMessage.SHORTAGE_STONE, eMessage.COMMON_CLOSE, decide, callback, itemName);

    public static Routine? OpenSoundWarning(int orderInLayer, Action? decide,
        Action<WindowMessagePopup>? callback = null) =>
        Ok(orderInLayer, eMessage.SOUND_WARNING_TEXT, eMessage.COMMON_BUTTON_OK, decide, callback);

    public static Routine? OpenItemMaxWarning(int orderInLayer, Action? decide,
        Action<WindowMessagePopup>? callback = null) =>
        Ok(orderInLayer, eMessage.MAX_ITEM_MESSAGE, eMessage.COMMON_BUTTON_OK, decide, callback);

    public static Routine? OpenItemMaxRewardWarning(int orderInLayer, Action? decide = null,
        Action<WindowMessagePopup>? callback = null) =>
        Ok(orderInLayer, eMessage.MAX_ITEM_REWARD, eMessage.COMMON_BUTTON_OK, decide, callback);

    /// <summary>
    /// Uses Ask, so the second button is COMMON_BUTTON_NO rather than the COMMON_CANCEL1 of YesNo.
    /// </summary>
    public static Routine? OpenBattleRetry(int orderInLayer, Action? decide, Action? canselAction,
        Action<WindowMessagePopup>? callback = null) =>
        Ask(orderInLayer, eMessage.QUEST_RETRY, eMessage.COMMON_BUTTON_YES, decide, canselAction, callback);

    // Skins, keys and units

    public static Routine? OpenSkinChangeCheckPopup(int orderInLayer, int unit_id, int skin_id, Action? decide,
        Action? canselAction) =>
        Ask(orderInLayer, eMessage.SHOP_SKIN_CHANGE_CHECK, eMessage.COMMON_BUTTON_YES, decide, canselAction, null,
            SkinName(unit_id, skin_id));

    /// <summary>
    /// Takes no callback and passes null, so the popup opens at once in the main layer.
    /// </summary>
    public static Routine? OpenSkinMessagePopup(int orderInLayer, int unit_id, int skin_id, Action? decide) =>
        Ok(orderInLayer, eMessage.SHOP_SKIN_MESSAGE, eMessage.COMMON_BUTTON_OK, decide, null,
            SkinName(unit_id, skin_id));

    /// <summary>
    /// OpenWide stands in the callback's place, so it does the opening, in the TopPopup layer
    /// instead of Main.
    /// </summary>
    public static Routine? OpenSkinUnitCheckPopup(int orderInLayer, Action? decide, Action? canselAction) =>
        Ask(orderInLayer, eMessage.SHOP_SKIN_UNIT_CHECK, eMessage.COMMON_EXCHANGE_TEXT, decide, canselAction, OpenWide);

    /// <summary>
    /// The null cancel action still gives a working no button, because ThenClose turns it into a
    /// plain close.
    /// </summary>
    public static Routine? OpenExSkillKeyUnitCheckPopup(int orderInLayer, Action? yesAction) =>
        Ask(orderInLayer, eMessage.SHOP_EX_SKILL_KEY_UNIT_CHECK, eMessage.COMMON_EXCHANGE_TEXT, yesAction, null,
            OpenWide);

    public static Routine? OpenFullUnitCheckPopup(int orderInLayer, Action? yesAction) =>
        Ask(orderInLayer, eMessage.SHOP_FULL_UNIT_CHECK, eMessage.COMMON_EXCHANGE_TEXT, yesAction, null,
            OpenWide);

    /// <summary>A plain question. Its second button is いいえ, where other questions offer a way back.</summary>
    static Routine? Ask(int orderInLayer, eMessage question, eMessage yes, Action? decide, Action? cancel,
        Action<WindowMessagePopup>? callback, params object[] args) =>
        BaseYesNoWindow(orderInLayer, cMessageExpand.GetMessage(question, args), Text(yes),
            Text(eMessage.COMMON_BUTTON_NO), decide, cancel, callback);

    /// <summary>
    /// Takes the same path as Ask and differs only in the second button's label, COMMON_CANCEL1.
    /// </summary>
    static Routine? YesNo(int orderInLayer, eMessage message, eMessage yes, Action? decide, Action? cancel,
        Action<WindowMessagePopup>? callback, params object[] args) =>
        BaseYesNoWindow(orderInLayer, cMessageExpand.GetMessage(message, args), Text(yes),
            Text(eMessage.COMMON_CANCEL1), decide, cancel, callback);

    /// <summary>
    /// Without args the params array is empty, not null, so GetMessage gets no values.
    /// </summary>
    static Routine? Ok(int orderInLayer, eMessage message, eMessage ok, Action? decide,
        Action<WindowMessagePopup>? callback, params object[] args) =>
        BaseOkWindow(orderInLayer, cMessageExpand.GetMessage(message, args), Text(ok), decide, callback);

    /// <summary>
    /// Shared with the item popups. The buttons have to be ready before OpenOrHandOver, as that may
    /// show the page at once.
    /// </summary>
    static void SetupYesNo(WindowMessagePopup popup, string yesText, string noText, Action? decide, Action? cancel,
        Action<WindowMessagePopup>? callback)
    {
        popup.SetupYesNoButton(yesText, noText, ThenClose(decide), ThenClose(cancel));
        OpenOrHandOver(popup, callback);
    }

    /// <summary>
    /// The callback replaces the opening and isn't an addition to it: when it is given, nothing
    /// here opens the page.
    /// </summary>
    internal static void OpenOrHandOver(WindowMessagePopup popup, Action<WindowMessagePopup>? callback)
    {
        if (callback != null) callback(popup);
        else
            WindowPageManager.Instance.OpenPage(popup, WindowPageManager.Adjunct.PanelBack,
                WindowPageController.ParentType.Main);
    }

    /// <summary>
    /// Both sizes are set before the page opens. If WindowBase or its Text isn't found, that size
    /// is left as it was and the popup still opens.
    /// </summary>
    static void OpenWide(WindowMessagePopup popup)
    {
        popup.Object.Find("WindowBase")?.Place.SizeDelta = new Vector2(660f, 238f);
        popup.Object.Find("WindowBase/Text")?.Place.SizeDelta = new Vector2(700f, 238f);
        WindowPageManager.Instance.OpenPage(popup, WindowPageManager.Adjunct.PanelBack,
            WindowPageController.ParentType.TopPopup);
    }

    /// <summary>
    /// Adapts a plain action to the button actions, which receive the close method. The action runs
    /// first, while the popup is still open; if it throws, close isn't reached and the popup stays.
    /// </summary>
    internal static Action<Action> ThenClose(Action? action) => close =>
    {
        action?.Invoke();
        close();
    };

    static string Text(eMessage message) => cMessageExpand.GetText(message);

    /// <summary>
    /// Falls back to an empty name when the table, the row for this unit and skin, or its name is
    /// null, so the message is still built.
    /// </summary>
    static string SkinName(int unitId, int skinId) =>
        GameDataFactory.Instance.UnitSkinTable?.GetData(unitId, skinId)?.name ?? "";
}
