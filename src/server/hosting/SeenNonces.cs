namespace kvo.server.hosting;

/// <summary>
/// Recognises signed bodies that were received before. They are forgotten after a while, because the token that such a
/// body needs has expired by then.
/// </summary>
sealed class SeenNonces
{
    static readonly TimeSpan Memory = TimeSpan.FromMinutes(10);

    readonly Lock m_gate = new();
    readonly HashSet<string> m_nonces = [];
    readonly Queue<(string Nonce, DateTimeOffset At)> m_order = [];

    /// <summary>Remembers the nonce of a body. False if it was used before.</summary>
    public bool Add(string nonce, DateTimeOffset now)
    {
        lock (m_gate)
        {
            while (m_order.TryPeek(out var oldest) && now - oldest.At > Memory)
                m_nonces.Remove(m_order.Dequeue().Nonce);
            if (!m_nonces.Add(nonce)) return false;

            m_order.Enqueue((nonce, now));
            return true;
        }
    }
}
