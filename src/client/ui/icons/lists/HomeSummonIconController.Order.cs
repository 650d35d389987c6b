namespace kvo.client.ui;

/// <summary>Who is shown, and in which order. Records that aren't shown stay in the list.</summary>
public partial class HomeSummonIconController
{
    /// <summary>
    /// The scroll looks for new rows after a part of the whole list, which is a little more than one for each row.
    /// </summary>
    const float RowsAtOnce = 1.2f;

    List<cIconKeysData> m_iconKeysData = [];

    /// <summary>What the template says of a list to which nothing belongs.</summary>
    string? m_nothingText;

    /// <summary>The records, in their present order.</summary>
    public IReadOnlyList<cIconKeysData> IconKeysDatas => m_iconKeysData;

    public void RemoveIconData(IEnumerable<cIconKeysData> iconKeysData)
    {
        var removed = iconKeysData.ToHashSet(ReferenceEqualityComparer.Instance);
        m_iconKeysData.RemoveAll(removed.Contains);
        SetupScroll();
    }

    /// <summary>
    /// Shows another record of the same thing, such as a unit that has grown. It is chosen when the old one was.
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
        m_iconKeysData[index] = afterIconKeyData;
        SetupScroll();
        return afterIconKeyData;
    }

    void TakeRecords(IEnumerable<cIconKeysData> records, bool withRemoveIcon)
    {
        m_iconKeysData = withRemoveIcon ? [new cIconKeysDataPlane(eIconType.Remove), .. records] : [.. records];
        foreach (var record in m_iconKeysData) record.SetNodeSize(m_iconSize);
    }

    /// <summary>Sorts and filters as the player chose in the menu. False when that would leave nothing.</summary>
    bool ActionFilter(ISearchContext searchContext)
    {
        var found = ExecuteSortFilter(searchContext);
        if (found.Count == 0) return false;

        ApplySortFilter(found);
        SetupScroll();
        searchContext.SaveOptionState();
        return true;
    }

    void Arrange(ISearchContext? searchContext)
    {
        ApplySortFilter(ExecuteSortFilter(searchContext));
        SetupScroll();
    }

    /// <summary>The order is: the remove icon, who was picked up, who was found, who was dropped off.</summary>
    List<cIconKeysData> ExecuteSortFilter(ISearchContext? searchContext)
    {
        var types = (m_nowPlacementData.IconTypes ?? m_baseViewType.GetDisplayItem()).ToHashSet();
        if (m_categories.Length > 0) types.IntersectWith(m_categories);

        cIconKeysData? removeIcon = null;
        var front = new List<cIconKeysData>();
        var main = new List<cIconKeysData>();
        foreach (var record in m_iconKeysData)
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
        foreach (var record in m_iconKeysData) (record.Exclude, record.IconPriority) = (true, 0);
        for (int i = 0; i < shown.Count; i++) (shown[i].Exclude, shown[i].IconPriority) = (false, i);
        m_iconKeysData = [.. m_iconKeysData.OrderBy(static record => record.IconPriority)];
    }

    void SetupScroll()
    {
        m_scroll.Setup(m_iconKeysData);
        int rows = m_scroll.GetRowNum();
        m_scroll.SetUpdateRowSize(rows == 0 ? 1 : (int)(rows * RowsAtOnce));
        ShowEmptyText();
    }

    /// <summary>A list that was never filled isn't empty yet. A saved filter can hide all that there is.</summary>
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
