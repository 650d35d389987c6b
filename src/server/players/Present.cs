namespace kvo.server.players;

/// <summary>Something that waits in the present box, or was taken out of it.</summary>
public sealed class Present
{
    public int No;
    public string Message = "";
    public string Rid = "";
    public int Count;

    /// <summary>
    /// The present's origin, such as "bingo.reward:1". The client turns it into a text when there is no message.
    /// </summary>
    public string[] Tags = [];

    // The moment at which the present came, in unix seconds.
    public long ReceivedAt;
    public long ExpiresAt;
    public long OpenedAt;
}
