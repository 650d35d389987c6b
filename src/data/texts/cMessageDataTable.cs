namespace kvo.database;

public sealed class cMessageDataTable : DataTable<cMessageData>
{
    public cMessageData? GetData(eMessage id) => Find(id, static (row, id) => row.id == id);

    /// <summary>Finds a text by the name of its message, as templates give it.</summary>
    public cMessageData? GetData(string name) =>
        Enum.TryParse(name, out eMessage id) && Enum.GetName(id) == name ? GetData(id) : null;
}
