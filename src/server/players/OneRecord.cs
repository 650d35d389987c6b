/*
 * Wraps a RecordTable for a kind of record that needs no key of its own. The key function returns
 * the same constant for every record, so Put, Change and Value all reach the same place, and the
 * store can treat it like any other table.
 */
using kvo.server.store;

namespace kvo.server.players;

/// <summary>A record that every player has exactly once.</summary>
public sealed class OneRecord<TRecord>(string kind) : IRecordTable where TRecord : class
{
    readonly RecordTable<string, TRecord> m_table = new(kind, _ => "");

    public string Kind => m_table.Kind;
    /// <summary>
    /// Throws until a record has been put or restored; ask Exists first where that is uncertain.
    /// </summary>
    public TRecord Value => m_table.Find("") ?? throw new InvalidDataException($"a player has no {kind}");
    public IEnumerable<TRecord> Changed => m_table.Changed;
    public bool Exists => m_table.Count > 0;

    public TRecord Change() => m_table.Change("");

    public void Put(TRecord record) => m_table.Put(record);

    IEnumerable<(string Name, string? Json)> IRecordTable.Changes => ((IRecordTable)m_table).Changes;

    void IRecordTable.Restore(string json) => ((IRecordTable)m_table).Restore(json);

    void IRecordTable.ForgetChanges(bool isSent) => ((IRecordTable)m_table).ForgetChanges(isSent);
}
