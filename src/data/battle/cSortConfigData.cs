namespace kvo.database;

/// <summary>Whom an attack takes first. Later steps only part those who are equal so far.</summary>
public sealed class cSortConfigData : DataRow
{
    public List<cSortConfig> data = [];
}
