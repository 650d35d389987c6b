namespace kvo.engine.input;

/// <summary>
/// The road of all input. The window, tests and whoever drives the game write what happened, in order; the next frame
/// takes it. Positions are pixels of the drawn area, y up. Safe to write from any thread.
/// </summary>
public sealed class InputQueue
{
    readonly Lock m_lock = new();
    readonly List<InputEvent> m_events = [];

    public void MoveMouse(Vector2 position) => Add(new(InputKind.MouseMove, Position: position));
    public void PressMouse(Vector2 position) => Add(new(InputKind.Press, Position: position));
    public void ReleaseMouse(Vector2 position) => Add(new(InputKind.Release, Position: position));

    /// <summary>Steps of the wheel: up and to the right positive.</summary>
    public void TurnWheel(Vector2 position, Vector2 steps) => Add(new(InputKind.Wheel, Position: position, Steps: steps));

    /// <summary>A finger. The first is 0, which is the mouse as well.</summary>
    public void PressFinger(int id, Vector2 position) => Add(new(InputKind.Press, id, position));
    public void MoveFinger(int id, Vector2 position) => Add(new(InputKind.Move, id, position));
    public void ReleaseFinger(int id, Vector2 position) => Add(new(InputKind.Release, id, position));

    /// <summary>The system took the finger away, for example because the window lost it.</summary>
    public void CancelFinger(int id) => Add(new(InputKind.Cancel, id));

    public void PressKey(Key key, bool withControl = false, bool withShift = false) =>
        Add(new(InputKind.KeyDown, Key: key, WithControl: withControl, WithShift: withShift));

    public void ReleaseKey(Key key) => Add(new(InputKind.KeyUp, Key: key));

    /// <summary>Finished characters.</summary>
    public void Type(string text) => Add(new(InputKind.Text, Text: text));

    /// <summary>What the input method is composing, and where its caret stands; empty ends it.</summary>
    public void Compose(string text, int caret) => Add(new(InputKind.Composition, Id: caret, Text: text));

    internal void TakeAll(List<InputEvent> into)
    {
        lock (m_lock)
        {
            into.AddRange(m_events);
            m_events.Clear();
        }
    }

    void Add(in InputEvent happened)
    {
        lock (m_lock) m_events.Add(happened);
    }
}

enum InputKind { MouseMove, Press, Move, Release, Cancel, Wheel, KeyDown, KeyUp, Text, Composition }

readonly record struct InputEvent(
    InputKind Kind, int Id = 0, Vector2 Position = default, Vector2 Steps = default,
    Key Key = Key.Other, bool WithControl = false, bool WithShift = false, string Text = "");
