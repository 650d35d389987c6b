/*
 * Builds sort items from a search definition and turns those that are on into one chained
 * ordering. Priority decides the place of a key in that chain, lowest first. Load has to come
 * before LoadState, which looks the saved keys up among the loaded items. SearchEngine applies the
 * function from BuildSortFunc after filtering.
 */
namespace Filter;

/// <summary>One main sort key with the keys that break its ties, and optional keys that come before it.</summary>
public class DefaultSortOption(string assetPath, string saveKey) : ISortOption
{
    List<ISortItem> items = [];

    public string AssetPath => assetPath;
    public string SaveKey => saveKey;
    // Hot: every icon that scrolls by asks for it.
    public virtual eSortType MainSortType
    {
        get
        {
            // A plain loop avoids allocating an iterator or a closure at each call.
            foreach (var item in items)
                if (item is { Enabled: true, Priority: 0 }) return item.SortType;
            return eSortType.None;
        }
    }

    public virtual IReadOnlyList<ISortItem> Items => items;

    public virtual void Load() => Load(SearchDefinition.Load(assetPath));

    public virtual void LoadState()
    {
        var saved = SavedChoices<SortOptionSaveFormat>.Load(cSaveUtl.SaveKind.SearchSortOption, saveKey).SortList;
        ResetAllItems();
        // If no saved key is known, for example before the first save, the defaults from the reset
        // stay on.
        if (!saved.Any(entry => Find(entry.m_key) != null)) return;

        // Otherwise the default main key would stay on beside the saved one, both with priority 0.
        DisableItemsIf(static _ => true);
        foreach (var entry in saved)
        {
            // Keys that come before all others have a fixed position.
            bool isPrior = Find(entry.m_key) is { Priority: < 0 };
            // Null leaves the priority and order from the definition in place, so a saved value
            // can't move such a key.
            UpdateItem(entry.m_key, true, isPrior ? null : entry.m_priority, isPrior ? null : entry.m_order);
        }
    }

    public virtual void SaveState() =>
        SavedChoices<SortOptionSaveFormat>
            .Save(cSaveUtl.SaveKind.SearchSortOption, saveKey, new SortOptionSaveFormat(this));

    public virtual bool IsEnabledItem(string id) => Find(id)?.Enabled ?? false;

    public virtual void Reset() => ResetAllItems();

    public virtual void DisableItemsIf(Predicate<ISortItem> predicate)
    {
        foreach (var item in items)
            if (predicate(item)) item.Enabled = false;
    }

    public virtual void UpdateItem(string id, bool? enabled = null, int? priority = null, eSortOrder? order = null)
    {
        if (Find(id) is not { } item) return;

        item.Enabled = enabled ?? item.Enabled;
        item.Priority = priority ?? item.Priority;
        item.Order = order ?? item.Order;
    }

    public virtual Func<IEnumerable<ISortData>, IEnumerable<ISortData>> BuildSortFunc(ISearchContext context) =>
        source =>
    {
        IOrderedEnumerable<ISortData>? sorted = null;
        // Items are read when the returned function is called, not when it is built. OrderBy is
        // stable, so keys of equal priority keep their order in the list. Priorities 1, 0 and -1
        // are applied as -1, 0, 1.
        foreach (var item in items.Where(static item => item.Enabled).OrderBy(static item => item.Priority))
        {
            IComparable Key(ISortData data) => data.GetComparison(item.SortType, context);
            sorted = (sorted, item.IsDesc) switch
            {
                (null, true) => source.OrderByDescending(Key),
                (null, false) => source.OrderBy(Key),
                (_, true) => sorted.ThenByDescending(Key),
                _ => sorted.ThenBy(Key),
            };
        }
        // Without a key that is on, the entries keep the order they came in.
        return sorted ?? source;
    };

    protected virtual void Load(oSearchData options)
    {
        // Main keys all start at 0, with only the default on. Prior keys start off and get -1, -2
        // and so on by place, so of two that are on, the later one in the definition is applied
        // first.
        items =
        [
            .. options.SortList.Select(type => NewItem(type, type == options.DefaultSort, 0)),
            .. options.PriorSortParamList.Select(static (type, place) => NewItem(type, false, -1 - place)),
        ];
        ResetAllItems();
    }

    protected virtual void ResetAllItems() => items.ForEach(static item => item.Reset());

    /// <summary>
    /// A type in both lists of the definition gives two items with the same id; the main one comes
    /// first and is the one found.
    /// </summary>
    ISortItem? Find(string id) => items.Find(item => item.Id == id);

    /// <summary>
    /// The id is the name of the enum value, and LoadState finds saved keys by it, so renaming a
    /// sort type drops players' saved choice of it.
    /// </summary>
    static SortItem NewItem(eSortType type, bool isEnabled, int priority) =>
        new(type.ToString(), type.GetCategory(), type, isEnabled, priority, type.GetDefaultOrder());
}
