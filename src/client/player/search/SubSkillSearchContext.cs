namespace Filter;

/// <summary>The search among abilities that units can be given.</summary>
/// <param name="selectedUnit">Whose ability is being chosen; none where all are listed.</param>
public sealed class SubSkillSearchContext(string id, ISearchEngine<ISortData>? engine, IFilterOption? filterOption, ISortOption? sortOption, cIconKeysDataUnit? selectedUnit)
    : SearchContext(id, engine, filterOption, sortOption)
{
    public cIconKeysDataUnit? SelectedUnit => selectedUnit;
}
