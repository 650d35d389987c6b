namespace kvo.database;

/// <summary>
/// A master-data table: rows in the order that their author gave them. All readers share the rows, so nobody changes
/// one.
/// <para>
/// To add one: a class for its rows, a class for the table with its look-ups, its name and class in <see
/// cref="MasterDataTables"/>, and a line in the content's tables.txt that says where the rows come from.
/// </para>
/// </summary>
public abstract class DataTable<TRow> : DataAsset where TRow : class
{
    public TRow[] table = [];

    // Hot: the battle looks up in every step. The key is handed on, so that nothing has to be captured.
    protected TRow? Find<TKey>(TKey key, Func<TRow, TKey, bool> fits)
    {
        foreach (var row in table)
        {
            if (fits(row, key)) return row;
        }
        return null;
    }
}
