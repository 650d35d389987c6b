/*
 * Shows one message that says why a link request was refused; callers use Open, which creates the
 * popup and fills in its text.
 */
namespace kvo.client.account;

public sealed class DataCooperationRequestFailurePopup : WindowCreatePage
{
    [Template] TextLabel messageText = null!;

    public static void Open(eMessage message) =>
        WindowPageManager.Instance.OpenDialog<DataCooperationRequestFailurePopup>(
            "UI/CooperationData/DataCooperationRequestFailurePopup.prefab", popup => popup.Setup(message));

    public void Setup(eMessage msg) => messageText.Text = cMessageExpand.GetText(msg);
}
