/*
 * Maps each pair of input kind and control name to one combined delegate, which set-up code
 * extends and Action looks up when a control reports a touch.
 */
namespace kvo.client.ui;

/// <summary>The handlers of the page's controls, by the names of the controls.</summary>
public abstract partial class WindowPage
{
    readonly Dictionary<(InputManager.Func Func, string Sender), Action> m_senderEventMatch = [];

    public void AddActionByMatchCase(string senderName, Action? action) =>
        AddActionByMatchCase(InputManager.Func.Click, senderName, action);

    public void AddActionByMatchCase(InputManager.Func func, string senderName, Action? action)
    {
        if (action == null) return;

        // A new key yields null, and null + action is just action; later handlers are appended and
        // run in that order.
        m_senderEventMatch[(func, senderName)] = m_senderEventMatch.GetValueOrDefault((func, senderName)) + action;
    }

    public void RemoveActionByMatchCase(string senderName) =>
        RemoveActionByMatchCase(InputManager.Func.Click, senderName);

    /// <summary>
    /// Drops all handlers of the pair at once; the same control's other input kinds keep theirs.
    /// </summary>
    public void RemoveActionByMatchCase(InputManager.Func func, string senderName) =>
        m_senderEventMatch.Remove((func, senderName));

    /// <summary>Runs the handler of a control. True when there was one.</summary>
    public bool Action(InputManager.Func func, string? senderName)
    {
        if (string.IsNullOrEmpty(senderName) || !m_senderEventMatch.TryGetValue((func, senderName), out var action))
            return false;

        // Unlike in Call, an exception here skips the remaining handlers and reaches the caller.
        action();
        return true;
    }
}
