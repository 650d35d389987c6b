namespace Filter;

/// <summary>
/// How a player sorts a list. Save files contain the names of these classes and fields, so they can't be renamed.
/// </summary>
public sealed class SortOptionSaveFormat
{
    public sealed class SortOptionSaveFormatInternal
    {
        public string m_key = "";
        public int m_priority;
        public eSortOrder m_order;
    }

    List<SortOptionSaveFormatInternal> m_sortList = [];

    public SortOptionSaveFormat() { }

    public SortOptionSaveFormat(ISortOption option) => m_sortList = [.. option.Items.Where(static item => item.Enabled)
        .Select(static item =>
            new SortOptionSaveFormatInternal { m_key = item.Id, m_priority = item.Priority, m_order = item.Order })];

    public IReadOnlyList<SortOptionSaveFormatInternal> SortList => m_sortList;
}
