namespace kvo.server.store;

/// <summary>A table as the store sees it: names and texts.</summary>
public interface IRecordTable
{
    string Kind { get; }

    /// <summary>The records that the running request changed; no text for one that it removed.</summary>
    IEnumerable<(string Name, string? Json)> Changes { get; }

    void Restore(string json);

    /// <summary>
    /// Forgets the changes, which are stored now. What the client hasn't been told yet, the next reply brings.
    /// </summary>
    void ForgetChanges(bool isTold);
}
