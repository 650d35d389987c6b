namespace kvo.client.ui;

/// <summary>A number between two limits with a plus and a minus button.</summary>
public sealed class cCounter : Component
{
    [Template] Button? m_plusButton = null;
    [Template] Button? m_minusButton = null;
    int m_count;
    int m_min;
    int m_max;

    /// <summary>Called with the count after every change, and at the beginning.</summary>
    public Action<int>? OnCountAction { get; set; }

    public void Setup(int count, int min, int max)
    {
        m_count = count;
        m_min = min;
        m_max = max;
        OnCountButton(0);
    }

    public void OnCountButton(int change)
    {
        int sum = m_count + change;
        m_count = Math.Max(Math.Min(sum, m_max), m_min);
        SetInteractable(m_plusButton, sum < m_max);
        SetInteractable(m_minusButton, m_count != m_min);
        OnCountAction?.Invoke(m_count);
    }

    /// <summary>Enables or disables a button. When that changes, its long press ends.</summary>
    static void SetInteractable(Button? button, bool isInteractable)
    {
        if (button == null) return;

        if (button.Interactable != isInteractable) button.Interactable = isInteractable;
        button.Get<cLongPressComponent>()?.ChangeState(true);
    }
}
