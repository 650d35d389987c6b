namespace Filter;

/// <summary>A condition from a filter's definition.</summary>
public sealed class FilterCondition(oConditionBase row) : IFilterCondition
{
    public bool IsMatch(ISortData data) => row.IsMatch(data);
}
