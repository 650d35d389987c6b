namespace kvo.database;

/// <summary>A table whose rows are found by id. Of two equal ids the first counts.</summary>
public abstract class IdTable<TRow> : DataTable<TRow> where TRow : DataRow
{
    public TRow? GetData(int id) => Find(id, static (row, id) => row.id == id);
}
