namespace Filter;

/// <summary>The search among abilities that units can carry.</summary>
/// <param name="selectedUnit">The unit for which an ability is chosen; null where all are listed.</param>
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
        /// <summary>Creates the search. Each list remembers the player's choice under its own id.</summary>
        public static ISearchContext CreateSubSkillSearchContext(string id, cIconKeysDataUnit? selectedUnit) =>
            new SubSkillSearchContext(id, new SearchEngine(), new DefaultFilterOption(Definition, id),
                new DefaultSortOption(Definition, id), selectedUnit);
    }
}
