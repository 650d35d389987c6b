namespace kvo.database;

/// <summary>One value in the order in which targets are chosen.</summary>
public sealed class cSortConfig
{
    public eSortConfigType type;
    public bool ascendingOrder;
}
