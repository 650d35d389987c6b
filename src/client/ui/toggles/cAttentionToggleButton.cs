namespace kvo.client.ui;

/// <summary>A switch with a badge that something new is behind it.</summary>
public sealed class cAttentionToggleButton : cToggleButton
{
    [Template] Component? m_attentionImage = null;

    public void SetAttention(bool active) => cObjUtl.SetActiveExpand(m_attentionImage, active);
}
