namespace kvo.client.ui;

/// <summary>The token that a unit brings, and how many of them.</summary>
public sealed class cIconPartsToken : cIcon
{
    [Template] TextLabel? m_count = null;

    public void SetTokenCount(int count) => cTextUtl.SetText(m_count, count);
}
