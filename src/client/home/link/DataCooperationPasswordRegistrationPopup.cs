/*
 * Collects a password twice, registers it with the server and then shows it together with the
 * player's code. Setup prepares both fields, and OnInputPassword decides whether the button can be
 * pressed. OnOk starts Register only if VerifyPassword finds no fault, and Register replaces this
 * popup with the success popup.
 */
using System.Collections;

namespace kvo.client.home;

/// <summary>Asks for a password on the old machine. The new machine needs it to take the account over.</summary>
public sealed class DataCooperationPasswordRegistrationPopup : WindowCreatePage
{
    [Template] PopupInputField passwordInput = null!;
    [Template] PopupInputField retypePasswordInput = null!;
    [Template] TextLabel errorMessage = null!;
    [Template] ExpandButton okButton = null!;

    public void Setup()
    {
        passwordInput.Setup(eMessage.DATA_COOPERATION_PASSWORD_INPUT, eMessage.DATA_COOPERATION_PASSWORD_INPUT,
            eMessage.DATA_COOPERATION_PASSWORD_INPUT_WARNING);
        retypePasswordInput.Setup(eMessage.DATA_COOPERATION_RETYPE_PASSWORD_INPUT,
            eMessage.DATA_COOPERATION_RETYPE_PASSWORD_INPUT, eMessage.DATA_COOPERATION_PASSWORD_INPUT_WARNING);
        // Gives the button its state before the first input, so that OK is blocked while the
        // fields are empty.
        OnInputPassword();
    }

    public void OnInputPassword()
    {
        // What was wrong with the passwords before is no longer true.
        errorMessage.Text = "";
        // Names the first empty field as the reason for the block. Null means that both are filled
        // and the button is free. Whether they match is checked only on OK.
        okButton.AllowUnless(
            passwordInput.Value == "" ? eMessage.DATA_COOPERATION_PASSWORD_INPUT
            : retypePasswordInput.Value == "" ? eMessage.DATA_COOPERATION_RETYPE_PASSWORD_INPUT : null);
    }

    public void OnOk()
    {
        if (VerifyPassword()) StartRoutine(Register(passwordInput.Value));
    }

    public bool VerifyPassword()
    {
        // The comparison comes first, so the rules of DataLinkPassword are applied only to a
        // password that is the same in both fields.
        var fault = passwordInput.Value != retypePasswordInput.Value
            ? eMessage.DATA_COOPERATION_PASSWORD_MISMATCH
            : DataLinkPassword.Fault(passwordInput.Value);
        errorMessage.Text = fault is { } message ? cMessageExpand.GetText(message) : "";
        return fault == null;
    }

    IEnumerator Register(string password)
    {
        // Stays until the routine ends, also when it leaves early.
        using var cover = new CanvasCoverWhileLoadingDialog();
        bool isDone = false;
        yield return ServerAccessManager.Instance.IssueDataLinkPassword(password, _ => isDone = true, null);
        // Without a successful reply the popup stays open with its input, and the player can try
        // again.
        if (!isDone) yield break;

        Close();
        yield return WindowPageManager.Instance.OpenDialog<DataCooperationPasswordRegistrationSuccessPopup>(
            "UI/CooperationData/DataCooperationPasswordRegistrationSuccessPopup.prefab",
            popup => popup.Setup(UserData.Instance.MetaData!.Code, password));
    }
}
