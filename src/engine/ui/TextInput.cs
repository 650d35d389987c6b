#pragma warning disable CS0414, CS0169 // filled by templates
using kvo.engine.input;
using kvo.engine.text;

namespace kvo.engine.ui;

/// <summary>
/// A text that the player types. Editing ends with Enter, which breaks the line in a field of several lines; Escape
/// cancels it and isn't the back key then. Losing the focus is neither.
/// </summary>
public class TextInput : Control, IPointerClick
{
    [Template] TextLabel m_label = null!;

    /// <summary>Shown while the field is empty.</summary>
    [Template] TextLabel? m_hint = null;
    [Template] string m_text = "";

    /// <summary>In characters; 0 is without limit.</summary>
    [Template] int m_limit;
    [Template] bool m_lines;
    [Template] bool m_hidden;
    [Template] BoundEvent<string> m_changed = new();
    [Template] BoundEvent<string> m_ended = new();
    [Template] BoundEvent m_canceled = new();

    public string Text
    {
        get => m_text;
        set
        {
            if (m_text == value) return;

            m_text = value;
            m_label.Text = value;
            m_changed.Invoke(value);
        }
    }

    public int CharacterLimit
    {
        get => m_limit;
        set => m_limit = value;
    }

    public bool HasLines
    {
        get => m_lines;
        set => m_lines = value;
    }

    /// <summary>Shows a dot for each character, for passwords.</summary>
    public bool IsHidden
    {
        get => m_hidden;
        set => m_hidden = value;
    }

    public bool IsFocused { get; private set; }

    public BoundEvent<string> Changed => m_changed;
    public BoundEvent<string> Ended => m_ended;
    public BoundEvent Canceled => m_canceled;

    /// <summary>Takes the keyboard.</summary>
    public void Focus() => IsFocused = true;

    public void Unfocus() => IsFocused = false;

    public virtual void OnPointerClick(PointerEvent pointer) => Focus();
}
