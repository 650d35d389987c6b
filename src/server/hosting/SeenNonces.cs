namespace kvo.server.hosting;

/// <summary>
/// Signed bodies that came already. They are forgotten after a while: what such a body could do
/// takes a handshake, and that is over by then.
/// </summary>
sealed class SeenNonces
{
    static readonly TimeSpan Memory = TimeSpan.FromMinutes(10);

    readonly Lock m_gate = new();
    readonly HashSet<string> m_nonces = [];
    readonly Queue<(string Nonce, DateTimeOffset At)> m_order = [];

    /// <summary>Notes the mark of a body; false for one that was seen before.</summary>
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
