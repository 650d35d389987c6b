/*
 * Builds switchable filter items from a search definition and turns them into one test for list
 * entries. Load has to come before LoadState, because a saved choice holds only ids, which are
 * looked up among the items that Load created. SaveState stores the ids of the items that are on.
 * SearchEngine applies the function from BuildFilterFunc to the entries.
 */
namespace Filter;

/// <summary>
/// Conditions in groups, read from a definition in the built-in content. An entry has to match every group that has
/// conditions switched on; within a group one match is enough.
/// </summary>
public class DefaultFilterOption(string assetPath, string saveKey) : IFilterOption
{
    /// <summary>
    /// Empty until Load; without items there are no groups, and BuildFilterFunc accepts every
    /// entry.
    /// </summary>
    List<IFilterItem> items = [];

    public string AssetPath => assetPath;
    public string SaveKey => saveKey;
    public virtual bool Enabled => items.Exists(static item => item.Enabled);
    public virtual IReadOnlyList<IFilterItem> Items => items;

    public virtual void Load() => Load(SearchDefinition.Load(assetPath));

    public virtual void LoadState()
    {
        // Saved ids can only switch items on, so all have to be off first.
        Reset();
        foreach (var id in SavedChoices<FilterOptionSaveFormat>
            .Load(cSaveUtl.SaveKind.SearchFilterOption, saveKey).ConditionKeys)
            UpdateItem(id, true);
    }

    public virtual void SaveState() =>
        SavedChoices<FilterOptionSaveFormat>
            .Save(cSaveUtl.SaveKind.SearchFilterOption, saveKey, new FilterOptionSaveFormat(this));

    public virtual bool IsEnabledItem(string id) => Find(id)?.Enabled ?? false;

    public virtual void Reset() => items.ForEach(static item => item.Reset());

    public virtual void UpdateItem(string id, bool? enabled = null)
    {
        // An id that the definition doesn't contain is skipped, so outdated saved ids are ignored.
        if (Find(id) is { } item) item.Enabled = enabled ?? item.Enabled;
    }

    /// <summary>Creates the filter. It reads the player's choice at each call.</summary>
    public virtual Func<ISortData, bool> BuildFilterFunc(ISearchContext context)
    {
        // The groups are fixed here, so a later Load doesn't reach a function that was built
        // before it.
        IFilterItem[][] groups =
            [.. items.GroupBy(static item => item.Category).Select(static group => group.ToArray())];
        return data => Array.TrueForAll(groups, group => Accepts(group, data));
    }

    protected virtual void Load(oSearchData options)
    {
        items = [.. options.ConditionList.SelectMany(static group => group.Condition.Select(row => new FilterItem(
            row.Key, row.GetButtonMessage(), group.Key, new FilterCondition(row), row.GetIconPath())))];
        Reset();
    }

    IFilterItem? Find(string id) => items.Find(item => item.Id == id);

    static bool Accepts(IFilterItem[] group, ISortData data)
    {
        bool isAsked = false;
        foreach (var item in group)
        {
            if (!item.Enabled) continue;
            if (item.Condition.IsMatch(data)) return true;

            isAsked = true;
        }
        // With both items of a group off, this returns true and the group restricts nothing. With
        // one on that doesn't match, isAsked is true and the entry is rejected.
        return !isAsked;
    }
}
