namespace kvo.client.flow;

public sealed class UseTermsPopup : WindowCreatePage
{
    [Template] TextLabel titleText = null!;
    [Template] TextLabel messageText = null!;

    public void Setup(eMessage message)
    {
        var text = cMessageExpand.GetMessage(message);
        titleText.Text = text.title;
        messageText.Text = text.message;
    }
}
