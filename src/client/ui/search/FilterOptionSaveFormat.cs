namespace Filter;

/// <summary>The conditions that a player has switched on. Names of class and field stand in the save files.</summary>
public sealed class FilterOptionSaveFormat
{
    List<string> m_conditionKeyList = [];

    public FilterOptionSaveFormat() { }

    public FilterOptionSaveFormat(IFilterOption option) =>
        m_conditionKeyList = [.. option.Items.Where(static item => item.Enabled).Select(static item => item.Id)];

    public IReadOnlyList<string> ConditionKeys => m_conditionKeyList;
}
