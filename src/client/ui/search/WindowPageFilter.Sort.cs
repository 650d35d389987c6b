namespace kvo.client.ui;

/// <summary>One main key with the keys that break its ties, and switches for keys that come before it.</summary>
public sealed partial class WindowPageFilter
{
    /// <summary>A key with its button, whose id is its place in the list.</summary>
    sealed record SortButton(ISortItem Item, cToggleButton ToggleButton);

    readonly List<SortButton> m_sortButtonList = [];

    ISortOption? SortOption => m_searchContext.SortOption;

    public void SortButtonPressed(int id)
    {
        var item = m_sortButtonList[id].Item;
        if (item.Priority < 0) PriorSortButtonPressed(!item.Enabled, id);
        else if (!IsChosen(item)) UpdateSort(item.SortType, true);
    }

    public void PriorSortButtonPressed(bool pressed, int id) => UpdateSort(m_sortButtonList[id].Item.SortType, pressed);

    /// <summary>Reverses the order. Only the main key can be reversed.</summary>
    public void UpdateOrderBy(int id)
    {
        m_changed = true;
        m_orderByButtonGroup.Select(id);
        foreach (var item in SortOption?.Items ?? [])
            if (item.Priority == 0) item.Order = (eSortOrder)id;
    }

    /// <summary>Whether the player has chosen the key. Those that only break ties come with the main one.</summary>
    static bool IsChosen(ISortItem item) => item is { Enabled: true, Priority: <= 0 };

    void UpdateSort(eSortType sortType, bool enabled)
    {
        m_changed = true;
        if (SortOption.First(sortType: sortType) is not { } item) return;

        if (item.Priority < 0)
        {
            item.Enabled = enabled;
            return;
        }
        SortOption!.DisableItemsIf(static other => other.Priority >= 0);
        SortOption.UpdateItem(sortType.ToString(), true, 0, (eSortOrder)m_orderByButtonGroup.GetSelectButtonNumber);
        int priority = 0;
        foreach (var sub in sortType.GetSubSortTypes())
            SortOption.UpdateItem(sub.ToString(), true, ++priority, sub.GetDefaultOrder());
    }

    void MakeSortButtons()
    {
        var groups = (SortOption?.Items ?? []).GroupBy(static item => item.Category).ToArray();
        foreach (var group in groups)
        {
            if (groups.Length > 1) MakeHeading(m_sortParent, group.Key.GetMessage());
            var grid = MakeGrid(m_sortParent);
            foreach (var item in group)
                m_sortButtonList.Add(new SortButton(
                    item, item.Priority < 0 ? MakePriorSwitch(item) : MakeSortButton(item, grid)));
        }
    }

    cToggleButton MakePriorSwitch(ISortItem item)
    {
        var row = m_priorSortOrigin.Copy(m_sortParent);
        row.IsActive = true;
        var toggle = row.GetBelow<cToggleButton>()!;
        toggle.Setup(IsChosen(item), m_sortButtonList.Count);
        toggle.SetPressEvent(PriorSortButtonPressed);
        row.GetBelow<TextLabel>()!.Text = item.SortType.GetCaption();
        return toggle;
    }

    cToggleButton MakeSortButton(ISortItem item, SceneObject grid)
    {
        var toggle = MakeToggle(m_toggleSortButtonOrigin, grid);
        // There always has to be a main key, so it can't be switched off.
        toggle.IsOnOnly = true;
        m_sortButtonGroup.Add(toggle, m_sortButtonList.Count);
        toggle.SetText(item.SortType.GetContentText());
        toggle.SetImage("");
        toggle.Setup(IsChosen(item), m_sortButtonList.Count);
        return toggle;
    }

    void ResetSortButtons()
    {
        foreach (var (item, button) in m_sortButtonList)
        {
            button.Setup(IsChosen(item), button.Id);
            if (IsChosen(item)) UpdateOrderBy((int)item.SortType.GetDefaultOrder());
        }
    }
}
