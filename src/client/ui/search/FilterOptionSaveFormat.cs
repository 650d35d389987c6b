namespace Filter;

/// <summary>
/// The conditions that a player has switched on. Save files contain the names of this class and its field, so they
/// can't be renamed.
/// </summary>
public sealed class FilterOptionSaveFormat
{
    List<string> m_conditionKeyList = [];

    public FilterOptionSaveFormat() { }

    public FilterOptionSaveFormat(IFilterOption option) =>
        m_conditionKeyList = [.. option.Items.Where(static item => item.Enabled).Select(static item => item.Id)];

    public IReadOnlyList<string> ConditionKeys => m_conditionKeyList;
}
