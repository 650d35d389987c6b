namespace Filter;

/// <summary>Which end comes first.</summary>
public enum eSortOrder
{
    Ascending = 0,
    Descending = 1,
}
