namespace kvo.ui;

/// <summary>
/// Base of pages with a count and the buttons plus, minus, least and most. A function of the page decides which counts
/// are allowed.
/// </summary>
public abstract class cWindowPageIncrementCount : WindowCreatePage
{
    int m_count;
    int m_minCount;
    int m_maxCount;
    Func<int, int> m_function = static count => count;

    protected void SetupCountOperation(int count, int minCount, int maxCount, Func<int, int> function)
    {
        m_count = count;
        m_minCount = minCount;
        m_maxCount = maxCount;
        m_function = function;
    }

    public void OnPlusButton() => Apply(m_count + 1);
    public void OnLongPressPlusButton() => Apply(m_count + 1);
    public void OnMinusButton() => Apply(m_count - 1);
    public void OnLongPressMinusButton() => Apply(m_count - 1);
    public void OnMinButton() => Apply(m_minCount);
    public void OnMaxButton() => Apply(m_maxCount);

    void Apply(int count) => m_count = m_function(count);
}
