/*
 * Registers one handler per input kind with InputManager and takes the same ones away again.
 * BindInput runs at the start of Setup and UnbindInput at the start of Close. Up, down, click and
 * long click reach the state manager before the scene; the other kinds go to the scene's own
 * methods alone. Only click, long click and back can return true.
 */
namespace kvo.client.ui;

/// <summary>Passes input on to the current tab first, and then to the scene.</summary>
public abstract partial class BaseScene
{
    (InputManager.Func Func, InputManager.OnButtonInterceptCall Handler)[]? m_inputHandlers;

    protected virtual void ActOnUp(string senderName) { }
    protected virtual void ActOnDown(string senderName) { }
    protected virtual void ActOnPushing(string senderName) { }
    protected virtual void ActOnEnter(string senderName) { }
    protected virtual void ActOnExit(string senderName) { }
    /// <summary>
    /// Asked only when the state manager returned false for the same click.
    /// </summary>
    protected virtual bool ActOnClick(string senderName) => false;
    protected virtual bool ActOnLongClick(string senderName) => false;
    protected virtual bool ActOnBackFunction() => false;

    void BindInput()
    {
        // The delegates are kept so that RemoveCall gets the very ones that AddCall received;
        // lambdas written anew would not be equal to them.
        m_inputHandlers =
        [
            (InputManager.Func.Up, OnUp),
            (InputManager.Func.Down, OnDown),
            (InputManager.Func.Pushing, sender => NotConsumed(ActOnPushing, sender)),
            (InputManager.Func.Enter, sender => NotConsumed(ActOnEnter, sender)),
            (InputManager.Func.Exit, sender => NotConsumed(ActOnExit, sender)),
            (InputManager.Func.Click, sender => m_stateManager.ActOnClick(sender) || ActOnClick(sender)),
            (InputManager.Func.LongClick, sender => m_stateManager.ActOnLongClick(sender) || ActOnLongClick(sender)),
            // While another scene lies above this one, the back key is ignored here.
            (InputManager.Func.Back, _ => SceneChanger.Instance.GetNowScene() == this && ActOnBackFunction()),
        ];
        foreach (var (func, handler) in m_inputHandlers) InputManager.Instance.AddCall(func, handler);
    }

    void UnbindInput()
    {
        // With nothing bound the list is null and the loop is empty, so a second call does
        // nothing.
        foreach (var (func, handler) in m_inputHandlers ?? []) InputManager.Instance.RemoveCall(func, handler);
        m_inputHandlers = null;
    }

    bool OnUp(string senderName)
    {
        m_stateManager.ActOnUp(senderName);
        ActOnUp(senderName);
        return false;
    }

    bool OnDown(string senderName)
    {
        m_stateManager.ActOnDown(senderName);
        ActOnDown(senderName);
        return false;
    }

    static bool NotConsumed(Action<string> action, string senderName)
    {
        action(senderName);
        return false;
    }
}
