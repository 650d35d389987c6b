namespace kvo.client.ui;

/// <summary>
/// Callbacks for those who want to know when the page opens, closes, is covered by another page and comes back to the
/// front.
/// </summary>
public abstract partial class WindowPage
{
    Func<bool>? m_backAction;
    Action? m_closeAction;
    Action? m_startOpenAction;
    Action? m_finishOpenAction;
    Action? m_startCloseAction;
    Action? m_finishCloseAction;
    Action? m_onEnableAction;
    Action? m_onDisableAction;

    public void SetBackAction(Func<bool>? function) => m_backAction = function;
    public Func<bool>? GetBackAction() => m_backAction;

    public void AddStartOpenFunction(Action? action) => m_startOpenAction += action;
    public void SubStartOpenFunction(Action? action) => m_startOpenAction -= action;
    public void AddFinishOpenFunction(Action? action) => m_finishOpenAction += action;
    public void AddStartCloseFunction(Action? action) => m_startCloseAction += action;
    public void AddFinishCloseFunction(Action? action) => m_finishCloseAction += action;
    public void AddOnEnableFunction(Action? action) => m_onEnableAction += action;
    public void SubOnEnableFunction(Action? action) => m_onEnableAction -= action;
    public void AddOnDisableFunction(Action? action) => m_onDisableAction += action;

    /// <summary>Lets <see cref="Close"/> register the page with the controller that opened it.</summary>
    public void SetupCloseFunction(WindowPageController controller) =>
        m_closeAction += () => controller.RegistClosePage(this);
}
