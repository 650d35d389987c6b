namespace kvo.client.account;

public sealed class DataCooperationRequestFailurePopup : WindowCreatePage
{
    [Template] TextLabel messageText = null!;

    public void Setup(eMessage msg) => messageText.Text = cMessageExpand.GetText(msg);
}
