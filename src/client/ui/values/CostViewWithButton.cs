namespace kvo.client.ui;

/// <summary>Sets what the button beside a cost does.</summary>
public sealed class CostViewWithButton : Component
{
    [Template] Button? m_button = null;
    Action? m_callback;

    public Button? Button => m_button;

    public void Setup(Action? callback) => m_callback = callback;

    public void OnButton() => m_callback?.Invoke();
}
