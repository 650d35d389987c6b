/*
 * Offers two ways of linking machines and opens the popup that fits the way and the player's role
 * as sender or receiver. Setup stores the role and must run first. Both choices stay locked until
 * the notes are ticked, and their handlers check the box again through HasReadNotes. All popups go
 * through Open, which finds the prefab by its kind and lets a callback bind the buttons by name.
 * The internal methods open the popups that show a result or a found account.
 */
namespace kvo.client.account;

/// <summary>
/// Lets the player choose how to link two machines, after a confirmation that the notes have been read. Nothing opens
/// this page yet, because it isn't decided what its popups send.
/// </summary>
public sealed class WindowCooperationPage : WindowCreatePage
{
    const string NotesUnread = "注意事項の内容を確認してチェックボックスにチェックを入れてください";

    /// <summary>
    /// Each name is an object with two children, On and Off, of which the tick box shows one.
    /// </summary>
    static readonly string[] Choices = ["Cooperation_1", "Cooperation_2"];

    [Template] cToggleButton mConsiderationsCheckBox = null!;
    bool mIsSender;

    public void Setup(bool isSender)
    {
        mIsSender = isSender;
        mConsiderationsCheckBox.SetPressEvent(OnConsiderationsCheckBox);
        Show("Text_1_Sender", isSender);
        Show("Text_1_Receiver", !isSender);
        // Only the Off variants get the reason, because they are the ones shown while the box
        // isn't ticked.
        foreach (string choice in Choices) Object.Find<ExpandButton>(choice + "/Off")?.AllowUnless(NotesUnread);
    }

    public void CooperationWithIDPassword()
    {
        if (!HasReadNotes()) return;

        if (mIsSender) OpenSendPassword();
        else OpenReceivePassword();
    }

    public void OnCooperationWithVANTORAcount()
    {
        // HasReadNotes comes first because it also shows the toast, so a receiver with an unticked
        // box is told too.
        if (HasReadNotes() && mIsSender) OpenCheckVantor();
    }

    public void OnAttentionButton() => WindowLongTextViewPage.Open("注意事項", "本文");

    /// <summary>
    /// The OK button of this popup closes the page as well, because the procedure ends here for the
    /// sender.
    /// </summary>
    internal void OpenSuccessPassword(string cooperationId, string cooperationPassword) =>
        Open(eCooperationPopupPrefabData.SuccessPassword, popup =>
    {
        SetText(popup, "PlayerId/Text", cooperationId);
        SetText(popup, "Password/Text", cooperationPassword);
        CloseBothWithOk(popup);
    });

    internal void OpenSuccessVantor() => Open(eCooperationPopupPrefabData.SuccessVANTOR, CloseBothWithOk);

    internal void OpenReceiveUserData(string userId, string nickname) =>
        Open(eCooperationPopupPrefabData.Receive, popup =>
    {
        SetText(popup, "PlayerName/Text", nickname);
        SetText(popup, "PlayerLevel/Text", "??");
        Activate(popup, "Cooperation");
        popup.AddActionByMatchCase("Cooperation", () =>
        {
            // The id is saved before the final popup opens, because its OK button leads to the
            // title scene.
            cSaveUtl.Save(userId, cSaveUtl.SaveKind.UserId);
            OpenSuccessCooperation();
        });
        Activate(popup, "Cancel");
        CloseWithCancel(popup);
    });

    void OpenSuccessCooperation() => Open(eCooperationPopupPrefabData.Finish, popup =>
    {
        // The back action closes nothing itself; the way on is the OK button, which changes the
        // scene.
        popup.SetBackAction(static () => true);
        popup.AddActionByMatchCase("Ok", () =>
        {
            popup.Close();
            SceneChanger.Instance.MoveScene(SceneType.Title);
        });
    });

    /// <summary>
    /// Swaps the variants of both choices: ticking shows Cooperation_1/On and hides
    /// Cooperation_1/Off, and unticking does the reverse.
    /// </summary>
    void OnConsiderationsCheckBox(bool pressed, int id)
    {
        foreach (string choice in Choices)
        {
            Show(choice + "/On", pressed);
            Show(choice + "/Off", !pressed);
        }
    }

    /// <summary>
    /// Has a side effect: if the box isn't ticked, it shows a toast with the reason before it
    /// returns false.
    /// </summary>
    bool HasReadNotes()
    {
        if (mConsiderationsCheckBox.ButtonState) return true;

        cToastTypeExpand.SayFailure(NotesUnread);
        return false;
    }

    void OpenSendPassword() => Open(eCooperationPopupPrefabData.SendPassword, CloseWithCancel);
    void OpenReceivePassword() => Open(eCooperationPopupPrefabData.ReceiverPassword, CloseWithCancel);
    void OpenCheckVantor() => Open(eCooperationPopupPrefabData.CheckVANTOR, CloseWithCancel);

    static void Open(eCooperationPopupPrefabData kind, Action<CooperationPopup> setup) =>
        WindowPageManager.Instance.OpenDialog<CooperationPopup>(
            cCooperationPopupPrefabDataExpand.GetPrefabPath(kind), popup => setup(popup));

    static void CloseWithCancel(CooperationPopup popup) => popup.AddActionByMatchCase("Cancel", popup.Close);

    /// <summary>
    /// Not static, unlike CloseWithCancel, because OK closes this page together with the popup.
    /// </summary>
    void CloseBothWithOk(CooperationPopup popup)
    {
        popup.SetBackAction(static () => true);
        Activate(popup, "Ok");
        popup.AddActionByMatchCase("Ok", () =>
        {
            popup.Close();
            Close();
        });
    }

    /// <summary>
    /// A path that isn't found is skipped silently, so a renamed object in the prefab causes no
    /// error here.
    /// </summary>
    void Show(string path, bool isShown) => Object.Find(path)?.IsActive = isShown;

    static void Activate(CooperationPopup popup, string path) => popup.Object.Find(path)?.IsActive = true;

    static void SetText(CooperationPopup popup, string path, string text) =>
        popup.Object.Find<TextLabel>(path)?.Text = text;
}

/// <summary>A popup of this page. Its controls are bound by name.</summary>
public sealed class CooperationPopup : WindowCreatePage;
