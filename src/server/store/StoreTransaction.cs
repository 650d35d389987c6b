namespace kvo.server.store;

/// <summary>A transaction. Its changes are stored together with <see cref="Commit"/>; without it, none are.</summary>
public sealed class StoreTransaction : IDisposable
{
    readonly GameStore m_store;
    bool m_isOpen = true;

    internal StoreTransaction(GameStore store)
    {
        m_store = store;
        store.Run("begin");
    }

    public void Commit()
    {
        m_store.Run("commit");
        m_isOpen = false;
        m_store.Flush();
    }

    public void Dispose()
    {
        if (m_isOpen && m_store.IsInTransaction) m_store.Run("rollback");
        m_isOpen = false;
    }
}
