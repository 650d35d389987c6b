namespace kvo.client.ui;

/// <summary>Shows the copyright notices.</summary>
public sealed class RightNotation
{
    public eMessage Message { get; } = eMessage.RIGHT_NOTATION_ANDROID;

    public Routine? ShowRightNotationPopup() => WindowPageManager.Instance.OpenDialog<RightNotationPopup>(
        "UI/RightNotation/RightNotationPopup.prefab", popup => popup.Setup(Message), onlyOnce: true);
}

public sealed class RightNotationPopup : WindowCreatePage
{
    [Template] TextLabel titleText = null!;
    [Template] TextLabel messageText = null!;

    public void Setup(eMessage id)
    {
        var message = cMessageExpand.GetMessage(id);
        titleText.Text = message.title;
        messageText.Text = message.message;
    }
}
