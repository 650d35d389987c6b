namespace kvo.client.ui;

/// <summary>A switch with a badge for something new behind it.</summary>
public sealed class cAttentionToggleButton : cToggleButton
{
    [Template] Component? m_attentionImage = null;

    public void SetAttention(bool active) => cObjUtl.SetActiveExpand(m_attentionImage, active);
}
