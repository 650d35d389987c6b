namespace Filter;

/// <summary>A condition of a definition at work.</summary>
public sealed class FilterCondition(oConditionBase row) : IFilterCondition
{
    public bool IsMatch(ISortData data) => row.IsMatch(data);
}
