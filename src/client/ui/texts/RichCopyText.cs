namespace kvo.client.ui;

/// <summary>Shows the same text as another label, for example as its shadow.</summary>
public sealed class RichCopyText : Component
{
    [Template] TextLabel m_target = null!;

    protected override void OnFrame()
    {
        if (Get<TextLabel>() is { } own) own.Text = m_target.Text;
    }
}
