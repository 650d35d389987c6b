namespace kvo.client.ui;

/// <summary>Two numbers: before and after, or a value and its limit.</summary>
public class CostViewDiv : CostView
{
    [Template] TextLabel? m_after = null;

    public void SetCost(long before, long after)
    {
        SetCost(before);
        cTextUtl.SetText(m_after, after);
    }

    public void ChangeAfterTextColor(Color color) => m_after?.Color = color;
}
