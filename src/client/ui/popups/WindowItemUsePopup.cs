/*
 * Adds an item's icon, its name in the question and two counts to the message popup it derives
 * from. Open passes Setup along to the inherited Open, to be run on the popup. Nothing is used up
 * here, as the counts are only displayed.
 */
namespace kvo.client.ui;

/// <summary>Asks whether to use an item, and shows how many there are before and after that.</summary>
public sealed class WindowItemUsePopup : WindowMessagePopup
{
    const string TemplatePath = "UI/Common/Common_ItemSingleUsePopup.prefab";

    [Template] cIconBase m_icon = null!;
    [Template] TextLabel m_beforePossNumText = null!;
    [Template] TextLabel m_afterPossNumText = null!;
    [Template] TextLabel m_useCheckText = null!;

    public static Routine? Open(cIconKeysData iconData, long possNum, long useNum, int orderInLayer,
        MessageData messageData, Action<WindowItemUsePopup>? callback) =>
        Open(TemplatePath, orderInLayer, messageData, callback, popup => popup.Setup(iconData, possNum, useNum));

    public void Setup(cIconKeysData iconData, long possNum, long useNum)
    {
        m_useCheckText.Text = cMessageExpand.GetText(eMessage.COMMON_ITEM_USE_CHECK, iconData.GetIconName());
        m_icon.Setup(iconData);
        cTextUtl.SetText(m_beforePossNumText, possNum);
        // With 10 owned and 3 to use, the labels show 10 and 7. The difference isn't clamped, so
        // useNum must not exceed possNum if the label is to stay at zero or above.
        cTextUtl.SetText(m_afterPossNumText, possNum - useNum);
    }
}
