/*
 * Builds the buttons for a list's sort keys and filters from an ISearchContext and writes the
 * player's presses straight into that context's items. Setup has to run first, because it stores
 * the context that the buttons are made from. A press finds its item by the button's id, which is
 * an index into the list of filter or sort buttons. OnDecide passes the edited context to the
 * caller's action, while OnClose and the back action reload the saved state and so drop the edits.
 */
namespace kvo.client.ui;

/// <summary>
/// The dialog for the sorting (first tab) and the filters (second tab) of a list. Every touch changes the list's
/// options at once. If the player closes the dialog without deciding, the saved choice is restored. The sort buttons
/// are in <c>WindowPageFilter.Sort.cs</c>.
/// </summary>
public sealed partial class WindowPageFilter : WindowCreatePage
{
    /// <summary>A condition with its button, whose id is its place in the list.</summary>
    sealed record FilterButton(IFilterItem Item, cToggleButton ToggleButton);

    const int SortTab = 0;

    [Template] CanvasOrderController? m_canvasController = null;
    [Template] TextLabel m_categoryTextOrigin = null!;
    [Template] cToggleButton m_toggleFilterButtonOrigin = null!;
    [Template] cToggleButton m_toggleSortButtonOrigin = null!;
    /// <summary>
    /// Copied for each key with a negative priority. MakePriorSwitch looks below the copy for a
    /// cToggleButton and a TextLabel, so the template needs both.
    /// </summary>
    [Template] SceneObject m_priorSortOrigin = null!;
    [Template] GridLayout m_filterButtonGroupOrigin = null!;
    [Template] cToggleButtonGroup m_sortButtonGroup = null!;
    [Template] SceneObject m_filterParent = null!;
    [Template] SceneObject m_sortParent = null!;
    [Template] cToggleButtonGroup m_categoryButtonGroup = null!;
    [Template] cToggleButtonGroup m_orderByButtonGroup = null!;
    [Template] ExpandScrollRect m_scrollRect = null!;
    readonly List<FilterButton> m_filterButtonList = [];
    ISearchContext m_searchContext = null!;
    Func<ISearchContext, bool>? m_filterAction;
    /// <summary>
    /// Turns true with the first edit or reset and stays true, even if a second press undoes the
    /// first. While it is false, OnDecide closes without calling the action.
    /// </summary>
    bool m_changed;

    public void SetupUICanvas(int sortingOrder) => m_canvasController?.SetupUICanvas(sortingOrder);

    /// <param name="filterAction">Applies the choice; returns false when it would leave nothing.</param>
    public void Setup(ISearchContext searchContext, Func<ISearchContext, bool>? filterAction)
    {
        m_searchContext = searchContext;
        m_filterAction = filterAction;
        MakeFilterButtons();
        MakeSortButtons();
        m_sortButtonGroup.SetPressEvent(SortButtonPressed);
        m_categoryButtonGroup.SetPressEvent(ChangeCategory);
        m_orderByButtonGroup.SetPressEvent(UpdateOrderBy);
        m_categoryButtonGroup.Select(SortTab);
        ShowTab(SortTab);
        // UpdateOrderBy casts a button's id to eSortOrder, so the selection has to use the same
        // numbers: 1 for a descending main key, otherwise 0, also when no enabled key has priority
        // 0.
        m_orderByButtonGroup.Select(
            searchContext.SortOption.First(enabled: true, priority: 0) is { IsDesc: true } ? 1 : 0);
        // The tab's id as text names its scroll context. ChangeCategory switches with the same
        // text, so the two have to agree.
        m_scrollRect.Setup($"{SortTab}");
        SetBackAction(OnBack);
    }

    public void ChangeCategory(int id)
    {
        ShowTab(id);
        m_scrollRect.SwitchContext($"{id}");
    }

    public void FilterButtonPressed(bool pressed, int id)
    {
        m_filterButtonList[id].Item.Enabled = pressed;
        m_changed = true;
    }

    /// <summary>Restores the default choice.</summary>
    public void OnReset()
    {
        // The items go back first, because the buttons below are redrawn from them.
        m_searchContext.FilterOption?.Reset();
        m_searchContext.SortOption?.Reset();
        // The button keeps its id, since with another one later presses would reach the wrong
        // item.
        foreach (var (item, button) in m_filterButtonList) button.Setup(item.Enabled, button.Id);
        ResetSortButtons();
        m_changed = true;
        cToastTypeExpand.MakeToast(eToastType.Fast, cMessageExpand.GetText(eMessage.FILTER_RESET));
    }

    public void OnDecide()
    {
        // Only an explicit false keeps the dialog open, with the edits intact for another try. A
        // missing action gives null, which isn't false, so the dialog closes.
        if (m_changed && m_filterAction?.Invoke(m_searchContext) == false)
            cToastTypeExpand.MakeToast(eToastType.Fast, cMessageExpand.GetText(eMessage.FILTER_NO_TARGET));
        else Close();
    }

    public void OnClose()
    {
        Cancel();
        Close();
    }

    bool OnBack()
    {
        OnClose();
        return true;
    }

    /// <summary>
    /// Presses have already altered the items of the context that the menu shares, so merely
    /// closing would leave the edits in force.
    /// </summary>
    void Cancel() => m_searchContext.LoadOptionState();

    void ShowTab(int id)
    {
        m_sortParent.IsActive = m_orderByButtonGroup.Object.IsActive = id == SortTab;
        m_filterParent.IsActive = id != SortTab;
    }

    void MakeFilterButtons()
    {
        // Without a filter option there are no groups and so no buttons. GroupBy puts the
        // categories in the order of their first items.
        var groups = (m_searchContext.FilterOption?.Items ?? []).GroupBy(static item => item.Category).ToArray();
        foreach (var group in groups)
        {
            if (groups.Length > 1) MakeHeading(m_filterParent, cMessageExpand.GetText(group.Key.GetMessage()));
            var grid = MakeGrid(m_filterParent);
            foreach (var item in group)
            {
                var toggle = MakeToggle(m_toggleFilterButtonOrigin, grid);
                toggle.SetText(item.Name);
                // The picture of a rarity only repeats its name, so it is left out.
                toggle.SetImage(item.Category == eFilterCategory.Rarity ? null : item.IconPath);
                // The count before Add is the index that this button is about to get. It runs on
                // across groups: after a first group of three, the second begins with id 3.
                toggle.Setup(item.Enabled, m_filterButtonList.Count);
                toggle.SetPressEvent(FilterButtonPressed);
                m_filterButtonList.Add(new FilterButton(item, toggle));
            }
        }
    }

    void MakeHeading(SceneObject parent, string text)
    {
        var heading = m_categoryTextOrigin.Object.Copy(parent);
        heading.Get<TextLabel>()!.Text = text;
        heading.IsActive = true;
    }

    SceneObject MakeGrid(SceneObject parent)
    {
        var grid = m_filterButtonGroupOrigin.Object.Copy(parent);
        grid.IsActive = true;
        return grid;
    }

    static cToggleButton MakeToggle(cToggleButton origin, SceneObject grid)
    {
        var toggle = origin.Object.Copy(grid);
        toggle.IsActive = true;
        return toggle.Get<cToggleButton>()!;
    }
}
