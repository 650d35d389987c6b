namespace kvo.database;

/// <summary>A table whose rows are found by id. Of two equal ids the first counts.</summary>
public abstract class IdTable<TRow> : DataTable<TRow> where TRow : DataRow
{
    public TRow? GetData(int id)
    {
        foreach (var row in table)
        {
            if (row.id == id) return row;
        }
        return null;
    }
}
