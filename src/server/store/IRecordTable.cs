namespace kvo.server.store;

/// <summary>A table as the store sees it: names and texts.</summary>
public interface IRecordTable
{
    string Kind { get; }

    /// <summary>What the running request did; no text for a record that it removed.</summary>
    IEnumerable<(string Name, string? Json)> Changes { get; }

    void Restore(string json);

    /// <summary>They are stored now. What the client hasn't been told yet, the next reply brings.</summary>
    void ForgetChanges(bool isTold);
}
