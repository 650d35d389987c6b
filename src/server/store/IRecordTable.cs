namespace kvo.server.store;

/// <summary>A table of records as the store uses it: names and texts.</summary>
public interface IRecordTable
{
    string Kind { get; }

    /// <summary>The records that the present request has changed. The text is null for a removed one.</summary>
    IEnumerable<(string Name, string? Json)> Changes { get; }

    void Restore(string json);

    /// <summary>
    /// Called after the changes were stored. Those that the client doesn't know yet are sent with the next reply.
    /// </summary>
    void ForgetChanges(bool isSent);
}
