namespace kvo.engine.input;

/// <summary>
/// The queue of all input. The window, tests and drivers add events in order; the next frames handle them. Positions
/// are in pixels of the drawn area, y up. Any thread can add events.
/// </summary>
public sealed class InputQueue
{
    readonly Lock m_lock = new();
    readonly List<InputEvent> m_events = [];

    public void MoveMouse(Vector2 position) => MoveFinger(0, position);

    /// <summary>Presses the left button of the mouse. Other buttons are no touch.</summary>
    public void PressMouse(Vector2 position) => PressFinger(0, position);

    public void ReleaseMouse(Vector2 position) => ReleaseFinger(0, position);

    /// <summary>Turns the wheel by steps: up and to the right positive.</summary>
    public void TurnWheel(Vector2 position, Vector2 steps) => Add(new(InputKind.Wheel, 0, position, steps));

    /// <summary>Puts a finger down. The first one is 0, which is the mouse as well.</summary>
    public void PressFinger(int id, Vector2 position) => Add(new(InputKind.Press, id, position));

    public void MoveFinger(int id, Vector2 position) => Add(new(InputKind.Move, id, position));
    public void ReleaseFinger(int id, Vector2 position) => Add(new(InputKind.Release, id, position));

    /// <summary>
    /// Ends a touch without a release, because the system has taken the finger away, for example when another window
    /// came to the front.
    /// </summary>
    public void CancelFinger(int id) => Add(new(InputKind.Cancel, id));

    public void PressKey(Key key) => Add(new(InputKind.KeyDown, Key: key));
    public void ReleaseKey(Key key) => Add(new(InputKind.KeyUp, Key: key));

    /// <summary>Adds finished characters, typed or pasted.</summary>
    public void Type(string text) => Add(new(InputKind.Text, Text: text));

    /// <summary>
    /// Tells what the input method is composing, and which part of it is being converted. Without such a part its caret
    /// stands at <paramref name="start"/>, or at the end when that is negative. An empty text ends it.
    /// </summary>
    public void Compose(string text, int start, int length = 0) =>
        Add(new(InputKind.Composition, start, Text: text, Length: length));

    internal void TakeAll(List<InputEvent> into)
    {
        lock (m_lock)
        {
            into.AddRange(m_events);
            m_events.Clear();
        }
    }

    /// <summary>
    /// Adds an event. A mouse reports up to a thousand movements in a second. Those of one frame become a single
    /// one, whose length tells how quick the finger is.
    /// </summary>
    void Add(in InputEvent input)
    {
        lock (m_lock)
        {
            for (int i = m_events.Count - 1; i >= 0 && m_events[i].Kind == InputKind.Move; i--)
                if (m_events[i].Kind == input.Kind && m_events[i].Number == input.Number)
                {
                    m_events[i] = input;
                    return;
                }
            m_events.Add(input);
        }
    }
}
