namespace kvo.client.ui;

/// <summary>One main key with the keys that break its ties, and switches for keys that come before it.</summary>
public sealed partial class WindowPageFilter
{
    sealed record SortButton(eSortType Type, cToggleButton ToggleButton)
    {
        public bool Pressed { get; set; }
    }

    readonly List<SortButton> m_sortButtonList = [];

    ISortOption? SortOption => m_searchContext.SortOption;

    public void SortButtonPressed(int id)
    {
        var button = m_sortButtonList[id];
        if (SortOption.First(sortType: button.Type) is { Priority: < 0 } prior)
        {
            button.Pressed = prior.Enabled = !button.Pressed;
            UpdateSort(button.Type, button.Pressed);
            return;
        }
        // Keys that come before the main one may be switched on as well. They stay on.
        var first = m_sortButtonList.Find(other => other.Pressed
            && SortOption.First(sortType: other.Type) is { Priority: >= 0 });
        if (first == button) return;

        first?.Pressed = false;
        button.Pressed = true;
        UpdateSort(button.Type, true);
    }

    public void PriorSortButtonPressed(bool pressed, int id)
    {
        m_sortButtonList[id].Pressed = pressed;
        UpdateSort(m_sortButtonList[id].Type, pressed);
    }

    /// <summary>Reverses the order. Only the main key can be reversed.</summary>
    public void UpdateOrderBy(int id)
    {
        m_changed = true;
        m_orderByButtonGroup.Select(id);
        foreach (var item in SortOption?.Items ?? [])
            if (item.Priority == 0) item.Order = (eSortOrder)id;
    }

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
            {
                bool state = item.Enabled && item.Priority <= 0;
                var toggle = item.Priority < 0 ? MakePriorSwitch(item, state) : MakeSortButton(item, grid, state);
                m_sortButtonList.Add(new SortButton(item.SortType, toggle) { Pressed = state });
            }
        }
        if (m_sortButtonList.FindIndex(button => button.Pressed
            && SortOption.First(sortType: button.Type) is { Priority: >= 0 }) is >= 0 and var selected)
            m_sortButtonGroup.Select(selected);
    }

    cToggleButton MakePriorSwitch(ISortItem item, bool state)
    {
        var row = m_priorSortOrigin.Copy(m_sortParent);
        row.IsActive = true;
        var toggle = row.GetBelow<cToggleButton>()!;
        toggle.Setup(state, m_sortButtonList.Count);
        toggle.SetPressEvent(PriorSortButtonPressed);
        row.GetBelow<TextLabel>()!.Text = item.SortType.GetCaption();
        return toggle;
    }

    cToggleButton MakeSortButton(ISortItem item, SceneObject grid, bool state)
    {
        var toggle = MakeToggle(m_toggleSortButtonOrigin, grid);
        // There always has to be a main key, so it can't be switched off.
        toggle.IsOnOnly = true;
        m_sortButtonGroup.Add(toggle, m_sortButtonList.Count);
        toggle.SetText(item.SortType.GetContentText());
        toggle.SetImage("");
        toggle.Setup(state, m_sortButtonList.Count);
        return toggle;
    }

    void ResetSortButtons()
    {
        for (int i = 0; i < m_sortButtonList.Count; i++)
        {
            var button = m_sortButtonList[i];
            button.Pressed = SortOption?.IsEnabledItem(button.Type.ToString()) ?? false;
            button.ToggleButton.Setup(button.Pressed, i);
            if (button.Pressed) UpdateOrderBy((int)button.Type.GetDefaultOrder());
        }
    }
}
