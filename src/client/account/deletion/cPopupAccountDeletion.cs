/*
 * Shows which account is about to be deleted and keeps the delete button locked until the box is
 * ticked. Setup fills the texts and stores the callback that does the deleting. OnDelete deletes
 * nothing itself: it closes this popup and hands the callback to the second popup, which runs it.
 */
namespace kvo.client.account;

/// <summary>
/// Shows the account that will be deleted. The button is enabled when the player has ticked the box.
/// </summary>
public sealed class cPopupAccountDeletion : WindowCreatePage
{
    [Template] TextLabel idText = null!;
    [Template] TextLabel nameText = null!;
    [Template] TextLabel rankText = null!;
    [Template] TextLabel stoneText = null!;
    [Template] cToggleButton confirmToggle = null!;
    [Template] ExpandButton deleteButton = null!;
    Func<bool>? deleteAccount;

    public void Setup(AccountDeleter.AccountData data, Func<bool> deleteAccount)
    {
        idText.Text = data.Code;
        nameText.Text = data.Nickname;
        cTextUtl.SetText(rankText, data.Level);
        cTextUtl.SetText(stoneText, data.StonePaid);
        // The button is locked before the box is reset, so the popup starts in the unticked state.
        Allow(isOn: false);
        confirmToggle.SetState(false);
        confirmToggle.SetPressEvent((isOn, _) => Allow(isOn));
        this.deleteAccount = deleteAccount;

        // A null reason unlocks the button, and a message locks it: isOn false gives
        // ACCOUNT_DELETION_CHECK_FIRST.
        void Allow(bool isOn) => deleteButton.AllowUnless(isOn ? null : eMessage.ACCOUNT_DELETION_CHECK_FIRST);
    }

    public void OnDelete()
    {
        Close();
        WindowPageManager.Instance.OpenDialog<cPopupAccountDeletionConfirmation>(
            "UI/Title/AccountDeletionConfirmationPopup.prefab", popup => popup.Setup(deleteAccount), onlyOnce: true);
    }
}
