/*
 * Links a list to the WindowPageFilter dialog through one shared search context. Setup loads the
 * context's options and state, PopUpFilter opens the dialog on it, and ActionFilter passes the
 * decided choice to the list's callback. The on and off indicators are refreshed after Setup and
 * after each accepted choice.
 */
namespace kvo.client.ui;

/// <summary>The button of a list that opens its sorting and filtering. It shows whether a filter is active.</summary>
public sealed class cSortFilterMenu : Component
{
    const string PagePath = "UI/Common/Common_SortFilter.prefab";

    [Template] Component? m_filterOnButton = null;
    [Template] Component? m_filterOffButton = null;
    [Template] int m_sortingOrder = CanvasOrder.Questions;
    Func<ISearchContext, bool>? m_onFilterButton;

    public ISearchContext? SearchContext { get; private set; }

    /// <param name="onFilterButton">Updates the list; returns false to refuse a choice that leaves nothing.</param>
    public void Setup(ISearchContext? searchContext, Func<ISearchContext, bool>? onFilterButton)
    {
        // The menu stays as it was. If it never had a context, PopUpFilter returns early and
        // presses do nothing.
        if (searchContext == null) return;

        SearchContext = searchContext;
        searchContext.LoadOptions();
        searchContext.LoadOptionState();
        m_onFilterButton = onFilterButton;
        ChangeButton();
    }

    public void ChangeButton()
    {
        bool isFiltered = SearchContext?.FilterEnabled ?? false;
        cObjUtl.SetActiveExpand(m_filterOnButton, isFiltered);
        cObjUtl.SetActiveExpand(m_filterOffButton, !isFiltered);
    }

    public void OnFilterButton() => PopUpFilter();

    public void PopUpFilter()
    {
        if (SearchContext is not { } context) return;

        WindowPageManager.Instance.OpenDialog<WindowPageFilter>(PagePath, page =>
        {
            page.SetupUICanvas(m_sortingOrder);
            page.Setup(context, ActionFilter);
        });
    }

    public bool ActionFilter(ISearchContext context)
    {
        SearchContext = context;
        // The false travels back to OnDecide, which keeps the dialog open, and the indicators stay
        // unchanged. A missing callback counts as consent.
        if (m_onFilterButton?.Invoke(context) == false) return false;

        ChangeButton();
        return true;
    }
}
