/*
 * Takes the id and password of an account, has the server check them, and passes them with the
 * found account to the confirmation popup. OnInput tidies the id and decides whether the button
 * can be pressed. OnRequest starts Confirm, which checks the input, logs in and then asks the
 * server. Nothing is linked here.
 */
using System.Collections;

namespace kvo.client.account;

/// <summary>Asks for the id and password of an account on another machine.</summary>
public sealed class DataCooperationRequestPopup : WindowCreatePage
{
    [Template] PopupInputField playerIdInput = null!;
    [Template] PopupInputField passwordInput = null!;
    [Template] ExpandButton requestButton = null!;

    public void Setup()
    {
        playerIdInput.Setup(eMessage.DATA_COOPERATION_PLAYER_ID_INPUT, eMessage.DATA_COOPERATION_PLAYER_ID_INPUT);
        passwordInput.Setup(eMessage.DATA_COOPERATION_PASSWORD_INPUT, eMessage.DATA_COOPERATION_PASSWORD_INPUT,
            eMessage.DATA_COOPERATION_PASSWORD_INPUT_WARNING);
        // Both fields are judged once at the start, so the button is locked from the beginning if
        // one is empty.
        OnInput();
    }

    public void OnInput()
    {
        // The cleaned id is written back in capitals, so the player sees exactly what will be
        // sent.
        playerIdInput.Value = cTextUtl.ReadCode(playerIdInput.Value).ToUpperInvariant();
        // The first empty field gives the reason: if both are empty, the player is asked for the
        // id.
        requestButton.AllowUnless(
            playerIdInput.Value == "" ? eMessage.DATA_COOPERATION_PLAYER_ID_INPUT
            : passwordInput.Value == "" ? eMessage.DATA_COOPERATION_PASSWORD_INPUT : null);
    }

    public void OnRequest() => StartRoutine(Confirm());

    /// <summary>
    /// This is stricter than the button, which only needs text in both fields: the password must
    /// also have no fault.
    /// </summary>
    public bool VerifyInputValue() =>
        playerIdInput.Value.Length > 0 && DataLinkPassword.Fault(passwordInput.Value) == null;

    IEnumerator Confirm()
    {
        if (!VerifyInputValue())
        {
            DataCooperationRequestFailurePopup.Open(eMessage.DATA_COOPERATION_INVALID_INPUT);
            yield break;
        }
        using var cover = new CanvasCoverWhileLoadingDialog();
        bool isLoggedIn = false;
        yield return TitleLoad.Login(result => isLoggedIn = result);
        if (!isLoggedIn) yield break;

        // Copies are taken before the wait, so the confirmation popup gets the same values that
        // the server has checked, even if the fields change meanwhile.
        string playerId = playerIdInput.Value, password = passwordInput.Value;
        yield return ServerAccessManager.Instance.ConfirmDataLinkPassword(playerId, password, reply =>
        {
            // A refusal leaves this popup open below the message, so the input can be corrected.
            if (!reply.success)
            {
                DataCooperationRequestFailurePopup.Open(reply.rejectedReason);
                return;
            }
            Close();
            ShowConfirmationPopup(playerId, password, reply.nickname, reply.rank, reply.loginAt);
        }, null);
    }

    static void ShowConfirmationPopup(string playerId, string password, string playerName, int rank,
        long lastLoginAt) =>
        WindowPageManager.Instance.OpenDialog<DataCooperationRequestConfirmationPopup>(
            "UI/CooperationData/DataCooperationRequestConfirmationPopup.prefab",
            popup => popup.Setup(playerId, password, playerName, rank, lastLoginAt));
}
