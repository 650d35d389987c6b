/*
 * Writes one reward into fixed fields, so a second SetupItem call would overwrite the first.
 */
namespace kvo.client.ui;

/// <summary>Shows one reward with its picture.</summary>
public sealed class WindowPageRewardItemViewPopup : WindowPageRewardItemViewBase
{
    [Template] cIconBase m_iconBase = null!;
    [Template] TextLabel? m_itemNameText = null;
    [Template] TextLabel? m_itemValueText = null;

    protected override void SetupItem(cIconKeysData? iconData, long count)
    {
        // Without icon data or with a count below 1 the template's own content stays.
        if (iconData == null || count <= 0) return;

        m_iconBase.Setup(iconData);
        m_itemNameText?.Text = iconData.GetIconName();
        m_itemValueText?.Text = cMessageExpand.GetText(eMessage.CROSS_COUNT, count);
    }
}
