namespace Filter;

/// <summary>The order of sorting.</summary>
public enum eSortOrder
{
    Ascending = 0,
    Descending = 1,
}
