namespace kvo.client.ui;

/// <summary>A row of the list of rewards: a name and a number.</summary>
public sealed class cRecivedRewardContent : Component
{
    [Template] TextLabel m_PresentName = null!;
    [Template] TextLabel m_Count = null!;

    public void Setup(cIconKeysData? iconData, long count)
    {
        m_PresentName.Text = iconData?.GetIconName() ?? "";
        m_Count.Text = cMessageExpand.GetText(eMessage.CROSS_COUNT, count);
    }
}
