/*
 * Asks for the last time, then runs the deletion callback that Setup received and reports its
 * result in a message dialog.
 */
namespace kvo.client.account;

public sealed class cPopupAccountDeletionConfirmation : WindowCreatePage
{
    const int MessageOrder = CanvasOrder.Top;

    Func<bool>? deleteAccount;

    public void Setup(Func<bool>? deleteAccount) => this.deleteAccount = deleteAccount;

    public void OnDelete()
    {
        Close();
        // A missing callback gives null, which isn't equal to true, so it is reported as a
        // failure, like a callback that returns false.
        ShowMessageDialog(deleteAccount?.Invoke() == true
            ? eMessage.ACCOUNT_DELETION_SUCCESS : eMessage.ACCOUNT_DELETION_FAILURE);
    }

    public static void ShowMessageDialog(eMessage msg) =>
        WindowMessagePopup.Open(MessageOrder, cMessageExpand.GetMessage(msg), popup =>
        {
            popup.SetupOkButton(cMessageExpand.GetText(eMessage.COMMON_BUTTON_OK), static close => close());
            popup.OpenAsDialog();
        });
}
