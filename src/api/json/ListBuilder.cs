using System.Buffers;

namespace kvo.api.json;

/// <summary>Collects elements in a shared array, so that a list allocates only its result.</summary>
ref struct ListBuilder<T>()
{
    T[] m_items = ArrayPool<T>.Shared.Rent(16);
    int m_count;

    public void Add(T item)
    {
        if (m_count == m_items.Length) Grow();
        m_items[m_count++] = item;
    }

    public readonly T[] ToArray() => m_items.AsSpan(0, m_count).ToArray();

    public void Dispose()
    {
        m_items.AsSpan(0, m_count).Clear();
        ArrayPool<T>.Shared.Return(m_items);
    }

    void Grow()
    {
        T[] items = ArrayPool<T>.Shared.Rent(m_count * 2);
        m_items.CopyTo(items, 0);
        Dispose();
        m_items = items;
    }
}
