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
        rankText.Text = $"{data.Level}";
        stoneText.Text = $"{data.StonePaid}";
        deleteButton.Interactable = false;
        confirmToggle.SetState(false);
        confirmToggle.SetPressEvent((isOn, _) => deleteButton.Interactable = isOn);
        this.deleteAccount = deleteAccount;
    }

    public void OnDelete()
    {
        Close();
        WindowPageManager.Instance.OpenDialog<cPopupAccountDeletionConfirmation>(
            "UI/Title/AccountDeletionConfirmationPopup.prefab", popup => popup.Setup(deleteAccount), onlyOnce: true);
    }
}
