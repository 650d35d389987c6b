namespace Filter;

/// <summary>The sort keys and filters of a list.</summary>
public sealed class oSearchData : DataAsset
{
    eSortType m_defaultSortParam;
    List<eSortType> m_sortParamList = [];
    List<eSortType> m_priorSortParamList = [];
    List<FilterData> m_filterBaseList = [];

    public eSortType DefaultSort => m_defaultSortParam;
    public IReadOnlyList<eSortType> SortList => m_sortParamList;

    /// <summary>The keys that can be switched on separately and then come before all others.</summary>
    public IReadOnlyList<eSortType> PriorSortParamList => m_priorSortParamList;
    public IReadOnlyList<FilterData> ConditionList => m_filterBaseList;
}
