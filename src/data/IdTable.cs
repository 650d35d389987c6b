namespace kvo.database;

/// <summary>A table whose rows are found by id. If two rows have the same id, the first one counts.</summary>
public abstract class IdTable<TRow> : DataTable<TRow> where TRow : DataRow
{
    public TRow? GetData(int id) => Find(id, static (row, id) => row.id == id);
}
