namespace Filter;

/// <summary>The group under which the search page shows a sort key.</summary>
public enum eSortCategory
{
    None = 0,
    BasicInfo = 1,
    Ability = 2,
    Other = 3,
}
