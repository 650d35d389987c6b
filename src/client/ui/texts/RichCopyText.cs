namespace kvo.client.ui;

/// <summary>Shows what another label says, such as a shadow behind it.</summary>
public sealed class RichCopyText : Component
{
    [Template] TextLabel m_target = null!;

    protected override void OnFrame()
    {
        if (Get<TextLabel>() is { } own) own.Text = m_target.Text;
    }
}
