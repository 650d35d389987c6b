namespace kvo.engine.input;

/// <summary>Keys that mean something to the game or to text fields. Letters arrive as text.</summary>
public enum Key
{
    Other, Escape, Enter, Space, Backspace, Delete, Left, Right, Up, Down, Home, End, Shift,

    /// <summary>From here on: combinations of keys, such as Ctrl and C.</summary>
    Copy, Cut, Paste, SelectAll,
}
