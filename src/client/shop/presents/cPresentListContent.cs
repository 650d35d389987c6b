/*
 * Fills a list row from a node, for a waiting present or one from the history. The row remembers
 * the present and callback of its latest Setup, and a press on the accept button hands that
 * present's number to the page, which does the receiving.
 */
namespace kvo.client.shop;

/// <summary>A present: its content, its sender, and how long it waits.</summary>
public sealed class cPresentListContent : ScrollContentBase<cPresentListNode>
{
    [Template] cIconBase m_icon = null!;
    [Template] TextLabel m_PresentName = null!;
    [Template] TextLabel m_CountText = null!;
    [Template] TextLabel m_DescriptionText = null!;

    /// <summary>The parts for a present that waits, and those for one that was received.</summary>
    [Template] SceneObject m_PresentObject = null!;
    [Template] SceneObject m_HistoryObject = null!;
    [Template] Button m_AcceptButton = null!;

    /// <summary>Shown with the reason when the present can't be received.</summary>
    [Template] SceneObject m_fullMark = null!;
    [Template] TextLabel m_ReceiveData = null!;
    [Template] TextLabel m_RemainDay = null!;
    [Template] TextLabel m_OpenData = null!;

    Action<int>? m_ReceivedCallback;

    /// <summary>
    /// Starts as an empty item, so that it isn't null before the first Setup.
    /// </summary>
    public PresentItem PresentData { get; private set; } = new();

    /// <param name="receivedCallback">Called with the number of the present that the player wants to receive.</param>
    public void Setup(cPresentListNode node, HomeWindowPagePresent.MenuMode menuMode, Action<int>? receivedCallback)
    {
        PresentData = node.PresentData;
        m_ReceivedCallback = receivedCallback;
        if (cWalletManager.Instance.CreateIconData(PresentData.reward) is { } icon)
        {
            m_icon.Setup(icon);
            m_icon.OnIconSelectAction = m_icon.OnIconLongSelectAction = static icon => icon.OpenSimpleDetailPage();
            m_PresentName.Text = icon.GetIconName();
        }
        else m_PresentName.Text = "";
        m_CountText.Text = ShopText.Times(PresentData.reward.count);
        // The present's own message wins. Otherwise the tags are converted in order until one
        // gives text: results of "" and "Gift" show "Gift", and no usable tag shows nothing.
        m_DescriptionText.Text = PresentData.message.Length > 0 ? PresentData.message
            : PresentData.tags.Select(TagConvertManager.Instance.ConvertTagMessage)
                .FirstOrDefault(static text => !string.IsNullOrEmpty(text), "");

        bool isWaiting = menuMode == HomeWindowPagePresent.MenuMode.Accept;
        m_PresentObject.IsActive = isWaiting;
        m_HistoryObject.IsActive = !isWaiting;
        // A null reason enables the button. This has to come before the mark below, which is
        // derived from the button's state.
        m_AcceptButton.AllowUnless(
            UserData.Instance.CanReceivePresent(PresentData) ? null : eMessage.PRESENT_NO_ROOM);
        m_fullMark.IsActive = !m_AcceptButton.Interactable;
        m_ReceiveData.Text = Date(PresentData.receive_at);
        m_RemainDay.Text = Date(PresentData.expire_at);
        m_OpenData.Text = Date(PresentData.open_at);
    }

    public void OnReceivedButton()
    {
        // Checked again on the press, since the present may have expired after the list was
        // loaded. A null expire_at compares as false and goes on to the callback.
        if (PresentData.expire_at < ClientTime.Now)
            WindowPopupPage.Tell(
                eMessage.PRESENT_EXPIRED, () => m_AcceptButton.AllowUnless(eMessage.PRESENT_EXPIRED));
        else m_ReceivedCallback?.Invoke(PresentData.no);
    }

    /// <summary>
    /// A missing date becomes an empty text, for instance when a present has no expiry.
    /// </summary>
    static string Date(DateTime? time) => time?.ToString(D.DATE_FORMAT_YMD) ?? "";
}
