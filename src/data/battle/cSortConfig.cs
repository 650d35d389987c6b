namespace kvo.database;

/// <summary>One step of a target order.</summary>
public sealed class cSortConfig
{
    public eSortConfigType type;
    public bool ascendingOrder;
}
