namespace kvo.client.ui;

/// <summary>Shows the same text as another label, for example as its shadow.</summary>
public sealed class RichCopyText : Component
{
    [Template] TextLabel m_target = null!;

    protected override void OnFrame() => Get<TextLabel>()?.Text = m_target.Text;
}
