namespace kvo.client.account;

/// <summary>Tells the player that the game isn't open yet.</summary>
public sealed class PreReleasePopup : WindowCreatePage
{
    [Template] TextLabel titleText = null!;
    [Template] TextLabel messageText = null!;

    /// <summary>The button to the game's page in a social network, if it has one.</summary>
    [Template] SceneObject m_socialPage = null!;

    string m_socialPageUrl = "";
    Action? m_onClose;

    public void Setup(eMessage msg, string socialPageUrl, Action? onClose)
    {
        var message = cMessageExpand.GetMessage(msg);
        titleText.Text = message.title;
        messageText.Text = message.message;
        m_socialPageUrl = socialPageUrl;
        m_socialPage.IsActive = socialPageUrl != "";
        m_onClose = onClose;
    }

    public void SetOrderInLayer(int orderInLayer) => SetCanvasOrder(orderInLayer);

    public void OnTitleButton()
    {
        if (SceneChanger.Instance.GetNowScene().SceneType != SceneType.Title)
            SceneChanger.Instance.MoveScene(SceneType.Title);
        Close();
        m_onClose?.Invoke();
    }

    public void OnSocialPageButton() => NativeApi.OpenUrl(m_socialPageUrl);
}
