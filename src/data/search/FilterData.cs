namespace Filter;

/// <summary>The conditions of one group.</summary>
public sealed class FilterData
{
    eFilterCategory key;
    List<oConditionBase> conditionData = [];

    public eFilterCategory Key => key;
    public IReadOnlyList<oConditionBase> Condition => conditionData;
}
