/*
 * Shows the account that belongs to an entered id and password, and links it to this machine on
 * OK. Setup keeps both values, because Link sends them twice: once to check them again, once to
 * carry out the link. The link is only requested after the check has succeeded.
 */
using System.Collections;
using ServerData;

namespace kvo.client.account;

/// <summary>Shows the account that was found. The OK button moves it to this machine.</summary>
public sealed class DataCooperationRequestConfirmationPopup : WindowCreatePage
{
    const int MessageOrder = CanvasOrder.Top;

    [Template] TextLabel playerIdText = null!;
    [Template] TextLabel playerNameText = null!;
    [Template] TextLabel rankText = null!;
    [Template] TextLabel lastLoginAtText = null!;
    string playerId = "";
    string password = "";

    public void Setup(string playerId, string password, string playerName, int rank, long lastLoginAt)
    {
        this.playerId = playerId;
        this.password = password;
        playerIdText.Text = playerId;
        playerNameText.Text = playerName;
        cTextUtl.SetText(rankText, rank);
        // A time that FromWire turns into null leaves the text empty.
        lastLoginAtText.Text = ClientTime.FromWire(lastLoginAt)?.ToString(D.DATE_FORMAT) ?? "";
    }

    public void OnOk() => StartRoutine(Link());

    IEnumerator Link()
    {
        using var cover = new CanvasCoverWhileLoadingDialog();
        // The password may have expired while the player looked at the account.
        ConfirmDataLinkPasswordResponseData? found = null;
        yield return ServerAccessManager.Instance.ConfirmDataLinkPassword(playerId, password, reply => found = reply,
            null);
        // Without a reply, found stays null and the popup just closes, since only a reply carries
        // a reason to show.
        if (found is not { success: true })
        {
            Close();
            if (found != null) DataCooperationRequestFailurePopup.Open(found.rejectedReason);
            yield break;
        }

        // Only the reply sets this. Without one, the popup stays open and no success is reported,
        // so the player can press OK again.
        bool isDone = false;
        yield return ServerAccessManager.Instance.ExecDataLinkPassword(playerId, password, _ => isDone = true, null);
        if (!isDone) yield break;

        Close();
        yield return WindowMessagePopup.Open(
            MessageOrder, cMessageExpand.GetMessage(eMessage.DATA_COOPERATION_SUCCESS), popup =>
        {
            popup.SetupOkButton(cMessageExpand.GetText(eMessage.COMMON_CLOSE), static close => close());
            popup.OpenAsDialog();
        });
    }
}
