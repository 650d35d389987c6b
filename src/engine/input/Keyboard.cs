using kvo.engine.ui;

namespace kvo.engine.input;

/// <summary>Keys of this frame. The text field that is being edited takes them before the game sees them.</summary>
public sealed class Keyboard
{
    readonly HashSet<Key> m_held = [];
    readonly HashSet<Key> m_pressed = [];

    public static Keyboard Current => GameHost.Running.Keyboard;

    /// <summary>
    /// Whether the player has pressed Escape in this frame, which leads back. Keys that a text field has used don't
    /// count.
    /// </summary>
    public bool IsBackPressed => IsPressed(Key.Escape);

    /// <summary>
    /// Whether the player has pressed Enter in this frame, which decides. Keys that a text field has used don't count.
    /// </summary>
    public bool IsDecidePressed => IsPressed(Key.Enter);

    /// <summary>Whether the player has pressed Space in this frame, which turns the pages of a story.</summary>
    public bool IsNextPressed => IsPressed(Key.Space);

    /// <summary>Whether some key is down.</summary>
    public bool IsAnyHeld => m_held.Count > 0;

    /// <summary>The text field that is being edited.</summary>
    public TextInput? Field { get; internal set; }

    /// <summary>
    /// The world rectangle of the text that is edited: the window shows the system's input method there. None while
    /// nobody types.
    /// </summary>
    public Rect? TextArea => Life.IsAlive(Field) ? Field.TextArea : null;

    /// <summary>Whether the key went down in this frame.</summary>
    public bool IsPressed(Key key) => m_pressed.Contains(key);

    public bool IsHeld(Key key) => m_held.Contains(key);

    internal void BeginFrame() => m_pressed.Clear();

    internal void Handle(in InputEvent input)
    {
        var field = Life.IsAlive(Field) ? Field : null;
        switch (input.Kind)
        {
            case InputKind.KeyDown:
                m_held.Add(input.Key);
                if (field == null || !field.TakeKey(input.Key)) m_pressed.Add(input.Key);
                break;
            case InputKind.KeyUp: m_held.Remove(input.Key); break;
            case InputKind.Text: field?.Insert(input.Text); break;
            case InputKind.Composition:
                field?.Compose(input.Text, input.Number, input.Length);
                break;
        }
    }
}
