/*
 * Holds the data that a state hands to its page, and opens further pages through
 * WindowPageManager: sub-pages under the state's parent, popups under the main one.
 */
namespace kvo.client.ui;

/// <summary>Base of the pages that make up a home state.</summary>
public abstract class cStateBasePage<T> : WindowCreatePage
{
    /// <summary>
    /// Stays at the default, null for reference types, until Setup has run.
    /// </summary>
    T m_stateData = default!;

    public T StateData => m_stateData;

    public virtual void Setup(T data)
    {
        m_stateData = data;
        SetHideBehind(true);
    }

    public virtual int GetPageBaseHierarchy() => 10;

    protected void ActChangeSubState(cStateBasePage<T> page) =>
        WindowPageManager.Instance.OpenPage(page, page.GetPageBaseHierarchy(),
            WindowPageManager.Adjunct.BackAndHeaderTitle, WindowPageController.ParentType.State, false);

    protected void ActOpenPopup(WindowPage popupPage) =>
        WindowPageManager.Instance.OpenPage(popupPage, WindowPageManager.Adjunct.DialogPattern,
            WindowPageController.ParentType.Main, false);
}
