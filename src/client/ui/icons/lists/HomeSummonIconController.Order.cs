namespace kvo.client.ui;

/// <summary>Filters and sorts the icons. Records that aren't shown stay in the list.</summary>
public partial class HomeSummonIconController
{
    /// <summary>
    /// How often the list looks for new rows while one row scrolls past.
    /// </summary>
    const float RowsAtOnce = 1.2f;

    /// <summary>
    /// The records in the order in which they were given. Those that a sorting finds equal keep this order. Otherwise
    /// they would change places as soon as the page updates its list.
    /// </summary>
    List<cIconKeysData> m_givenData = [];
    List<cIconKeysData> m_iconKeysData = [];

    /// <summary>The template's text for an empty list.</summary>
    string? m_nothingText;

    /// <summary>The records, in their present order.</summary>
    public IReadOnlyList<cIconKeysData> IconKeysDatas => m_iconKeysData;

    public void RemoveIconData(IEnumerable<cIconKeysData> iconKeysData)
    {
        var removed = iconKeysData.ToHashSet(ReferenceEqualityComparer.Instance);
        m_givenData.RemoveAll(removed.Contains);
        m_iconKeysData.RemoveAll(removed.Contains);
        SetupScroll();
    }

    /// <summary>
    /// Replaces a record by another one of the same thing, such as a unit that has grown. A selected record stays
    /// selected.
    /// </summary>
    public cIconKeysData? UpdateIconKeyData(cIconKeysData beforeIconKeysData, cIconKeysData afterIconKeyData)
    {
        int index = m_iconKeysData.FindIndex(record => record.Equals(beforeIconKeysData));
        if (index < 0) return null;

        var before = m_iconKeysData[index];
        afterIconKeyData.Selectable = before.Selectable;
        afterIconKeyData.Selected = before.Selected;
        afterIconKeyData.Exclude = before.Exclude;
        afterIconKeyData.IconPriority = before.IconPriority;
        afterIconKeyData.SetNodeSize(before.IconSize);
        m_givenData[m_givenData.FindIndex(record => ReferenceEquals(record, before))] = afterIconKeyData;
        m_iconKeysData[index] = afterIconKeyData;
        SetupScroll();
        return afterIconKeyData;
    }

    void TakeRecords(IEnumerable<cIconKeysData> records, bool withRemoveIcon)
    {
        m_givenData = withRemoveIcon ? [new cIconKeysDataPlane(eIconType.Remove), .. records] : [.. records];
        foreach (var record in m_givenData) record.SetNodeSize(m_iconSize);
    }

    /// <summary>
    /// Sorts and filters as the player has chosen in the menu, and shows the first icons. False when nothing would be
    /// left.
    /// </summary>
    bool ActionFilter(ISearchContext searchContext)
    {
        var found = ExecuteSortFilter(searchContext);
        if (found.Count == 0) return false;

        ApplySortFilter(found);
        SetupScroll();
        m_scroll.SetScrollPos(0f, 1f);
        searchContext.SaveOptionState();
        return true;
    }

    void Arrange()
    {
        ApplySortFilter(ExecuteSortFilter(m_nowPlacementData.SortFilter ? SearchContext : null));
        SetupScroll();
    }

    /// <summary>
    /// The order is: the remove icon, the records that come first, the sorted ones, and those that come last.
    /// </summary>
    List<cIconKeysData> ExecuteSortFilter(ISearchContext? searchContext)
    {
        var types = (m_nowPlacementData.IconTypes ?? m_baseViewType.GetDisplayItem()).ToHashSet();
        if (m_categories.Length > 0) types.IntersectWith(m_categories);

        cIconKeysData? removeIcon = null;
        var front = new List<cIconKeysData>();
        var main = new List<cIconKeysData>();
        foreach (var record in m_givenData)
        {
            if (m_nowPlacementData.RemoveFlag && record.IconType == eIconType.Remove) removeIcon = record;
            else if (!types.Contains(record.IconType)) continue;
            else if (m_nowPlacementData.PickupFunction?.Invoke(record) == true) front.Add(record);
            else main.Add(record);
        }
        var found = searchContext == null
            ? main : [.. searchContext.SearchEngine.Search(main, searchContext).Cast<cIconKeysData>()];
        var isBack = found.ToLookup(m_nowPlacementData.DropoffFunction ?? (static _ => false));
        if (removeIcon != null) front.Insert(0, removeIcon);
        return [.. front, .. isBack[false], .. isBack[true]];
    }

    void ApplySortFilter(List<cIconKeysData> shown)
    {
        foreach (var record in m_givenData) (record.Exclude, record.IconPriority) = (true, 0);
        for (int i = 0; i < shown.Count; i++) (shown[i].Exclude, shown[i].IconPriority) = (false, i);
        m_iconKeysData = [.. m_givenData.OrderBy(static record => record.IconPriority)];
    }

    void SetupScroll()
    {
        m_scroll.Setup(m_iconKeysData);
        int rows = m_scroll.GetRowNum();
        m_scroll.SetUpdateRowSize(rows == 0 ? 1 : (int)(rows * RowsAtOnce));
        ShowEmptyText();
    }

    /// <summary>
    /// The text for an empty list depends on whether a filter hides something: a saved filter can hide everything.
    /// </summary>
    void ShowEmptyText()
    {
        if (m_emptyText == null) return;

        m_nothingText ??= m_emptyText.Text;
        m_emptyText.Object.IsActive =
            m_nowPlacementData.IconData != null && m_iconKeysData.TrueForAll(static record => record.Exclude);
        m_emptyText.Text = m_iconKeysData.Count == 0
            ? m_nothingText : cMessageExpand.GetText(eMessage.FILTER_NO_TARGET);
    }
}
