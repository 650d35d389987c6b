namespace Filter;

/// <summary>The filter conditions of one group.</summary>
public sealed class FilterData
{
    eFilterCategory key;
    List<oConditionBase> conditionData = [];

    public eFilterCategory Key => key;
    public IReadOnlyList<oConditionBase> Condition => conditionData;
}
