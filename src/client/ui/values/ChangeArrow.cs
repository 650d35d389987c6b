namespace kvo.client.ui;

/// <summary>Shows the value after a change, and the arrow to it, only if it differs from the one before.</summary>
public sealed class ChangeArrow : Component
{
    [Template] TextLabel m_before = null!;
    [Template] TextLabel m_after = null!;
    [Template] SceneObject m_arrow = null!;

    protected override void OnFrame() =>
        m_arrow.IsActive = m_after.Object.IsActive = m_after.Text != m_before.Text;
}
