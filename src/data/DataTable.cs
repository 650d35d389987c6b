namespace kvo.database;

/// <summary>
/// A master-data table: rows in their written order. All readers share the rows, so nobody may change one.
/// <para>To add one: a class for its rows, a class for the table with its look-ups, its name and class in <see
/// cref="MasterDataTables"/>, and a line in the content's tables.txt that says where the rows come from.</para>
/// </summary>
public abstract class DataTable<TRow> : DataAsset where TRow : class
{
    public TRow[] table = [];

    // Hot: the battle uses this in every step. The key is a parameter, so that the condition needn't capture it.
    protected TRow? Find<TKey>(TKey key, Func<TRow, TKey, bool> fits)
    {
        foreach (var row in table)
        {
            if (fits(row, key)) return row;
        }
        return null;
    }
}
