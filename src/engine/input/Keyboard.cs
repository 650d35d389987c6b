namespace kvo.engine.input;

/// <summary>Keys of this frame. Whoever edits a text takes the keys before the game sees them.</summary>
public sealed class Keyboard
{
    readonly HashSet<Key> m_held = [];
    readonly HashSet<Key> m_pressed = [];

    public static Keyboard Current => GameHost.Running.Keyboard;

    /// <summary>World rectangle of the text that is edited: the window shows the system's input method there. None while nobody types.</summary>
    public Rect? TextArea { get; set; }

    /// <summary>Escape went down in this frame and no text field took it.</summary>
    public bool IsBackPressed => IsPressed(Key.Escape);

    /// <summary>Some key is down.</summary>
    public bool IsAnyHeld => m_held.Count > 0;

    /// <summary>Went down in this frame.</summary>
    public bool IsPressed(Key key) => m_pressed.Contains(key);

    public bool IsHeld(Key key) => m_held.Contains(key);
}
