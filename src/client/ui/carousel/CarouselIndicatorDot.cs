/*
 * Swaps a lit and an unlit object, and reports its index when selected; before Setup a selection
 * does nothing.
 */
namespace kvo.client.ui;

public sealed class CarouselIndicatorDot : Component
{
    [Template] SceneObject m_active = null!;
    [Template] SceneObject m_inactive = null!;
    Action<int>? m_onSelectCallback;
    int m_index = -1;

    public void Setup(int i, Action<int> onSelectDot)
    {
        m_index = i;
        m_onSelectCallback = onSelectDot;
        // Starts unlit; the indicator lights the present dot afterwards, in UpdateIndex.
        Deactivate();
    }

    public void Activate() => Show(true);
    public void Deactivate() => Show(false);

    public void OnSelectDot() => m_onSelectCallback?.Invoke(m_index);

    void Show(bool isLit)
    {
        m_active.IsActive = isLit;
        m_inactive.IsActive = !isLit;
    }
}
