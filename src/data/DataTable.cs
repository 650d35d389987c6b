namespace kvo.database;

/// <summary>
/// A master-data table: rows in the order that their author gave them.
/// All readers share the rows, so nobody changes one.
/// </summary>
public abstract class DataTable<TRow> : DataAsset where TRow : class
{
    public TRow[] table = [];
}
