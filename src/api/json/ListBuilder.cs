namespace kvo.api.json;

/// <summary>Collects elements in an array, which is also the result if its length happens to fit.</summary>
struct ListBuilder<T>()
{
    T[] m_items = new T[4];
    int m_count;

    public void Add(T item)
    {
        if (m_count == m_items.Length) Array.Resize(ref m_items, m_count * 2);
        m_items[m_count++] = item;
    }

    public readonly T[] ToArray() => m_count == m_items.Length ? m_items : m_items[..m_count];
}
