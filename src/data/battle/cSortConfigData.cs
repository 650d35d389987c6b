namespace kvo.database;

/// <summary>
/// The order in which an attack chooses its targets. Each further value only decides between targets that are equal so
/// far.
/// </summary>
public sealed class cSortConfigData : DataRow
{
    public List<cSortConfig> data = [];
}
