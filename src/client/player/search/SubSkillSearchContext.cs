namespace Filter;

/// <summary>The search among abilities that units can be given.</summary>
/// <param name="selectedUnit">Whose ability is being chosen; none where all are listed.</param>
public sealed class SubSkillSearchContext(string id, ISearchEngine<ISortData>? engine, IFilterOption? filterOption,
    ISortOption? sortOption, cIconKeysDataUnit? selectedUnit)
    : SearchContext(id, engine, filterOption, sortOption)
{
    public cIconKeysDataUnit? SelectedUnit => selectedUnit;
}

public static class cSubSkillSearchExpand
{
    const string Definition = "Data/Filter/SearchData_SubSkill";

    extension(SearchContextFactory)
    {
        /// <summary>Each list remembers its own choice under its id.</summary>
        public static ISearchContext CreateSubSkillSearchContext(string id, cIconKeysDataUnit? selectedUnit) =>
            new SubSkillSearchContext(
            id, new SearchEngine(), new DefaultFilterOption(Definition, id), new DefaultSortOption(Definition, id),
            selectedUnit);
    }
}
