using kvo.engine.input;
using kvo.engine.text;

namespace kvo.engine.ui;

/// <summary>
/// A text field. Editing ends with Enter, which breaks the line in a field with several lines; Escape cancels it and
/// doesn't work as the back key then. Losing the focus does neither. <c>TextInput.Editing.cs</c> handles characters
/// and keys, <c>TextInput.Choosing.cs</c> the caret and the selection.
/// </summary>
public partial class TextInput : Control
{
    const float BlinkSeconds = 0.5f;
    const float CaretWidth = 2f;

    [Template] TextLabel m_label = null!;

    /// <summary>The object that shows while the field is empty.</summary>
    [Template] TextLabel? m_hint = null;
    [Template] string m_text = "";

    /// <summary>How many characters may be typed; 0 is without limit.</summary>
    [Template] int m_limit;
    [Template] bool m_lines;
    [Template] bool m_hidden;
    [Template] BoundEvent<string> m_changed = new();
    [Template] BoundEvent<string> m_ended = new();
    [Template] BoundEvent m_canceled = new();
    ImageView? m_caretView;
    float m_caretMovedAt;

    /// <summary>The text. A change is reported within the call.</summary>
    public string Text
    {
        get => m_text;
        set
        {
            value ??= "";
            m_caret = m_anchor = value.Length;
            Change(value);
        }
    }

    /// <summary>The limit in characters, not in bytes or halves of a pair. It holds for what is typed.</summary>
    public int CharacterLimit
    {
        get => m_limit;
        set => m_limit = value;
    }

    /// <summary>Whether a dot shows for each character, for passwords.</summary>
    public bool IsHidden
    {
        get => m_hidden;
        set
        {
            m_hidden = value;
            ShowText();
        }
    }

    public bool IsFocused => Keyboard.Current.Field == this;

    /// <summary>
    /// The area from the caret to the end of its line, in the world: the input method shows itself there.
    /// </summary>
    internal Rect TextArea
    {
        get
        {
            var caret = m_label.CaretAt(ShownCaret);
            var half = new Vector2(0f, m_label.Size * 0.6f);
            return Rect.FromCorners(m_label.Place.ToWorld(caret - half),
                m_label.Place.ToWorld(new Vector2(Math.Max(caret.X, m_label.Place.Rect.Right), caret.Y) + half));
        }
    }

    /// <summary>Raised when the player ends the editing with Enter.</summary>
    public BoundEvent<string> Ended => m_ended;

    /// <summary>Raised when the player cancels with Escape. The text is the one from before.</summary>
    public BoundEvent Canceled => m_canceled;

    /// <summary>Takes the keyboard. Nothing happens while the field is switched off or not interactable.</summary>
    public void Focus() => Focus(m_text.Length);

    /// <summary>Releases the keyboard, without ending or cancelling the input.</summary>
    public void Unfocus()
    {
        if (!IsFocused) return;

        Keyboard.Current.Field = null;
        m_composition = "";
        m_anchor = m_caret;
        ShowText();
    }

    protected override void OnSelectedChange()
    {
        if (IsSelected) return;

        // A player who presses a button sees the composed letters in the field, and counts on them.
        if (IsComposing) Insert(m_composition);
        Unfocus();
    }

    protected override void OnCreate()
    {
        m_label.IsPlain = true;
        m_label.Wraps = m_lines;
        m_caret = m_anchor = m_text.Length;
        ShowText();
    }

    protected override void OnDisable()
    {
        Unfocus();
        base.OnDisable();
    }

    protected override void OnLateFrame() => m_caretView?.Enabled =
        IsFocused && (Clock.UnscaledNow - m_caretMovedAt) % (BlinkSeconds * 2f) < BlinkSeconds;

    void Focus(int caret)
    {
        if (!IsEffective || !Interactable || IsFocused) return;

        PointerSystem.Current.Select(this);
        Keyboard.Current.Field = this;
        m_before = m_text;
        MoveCaret(caret, isChoosing: false);
    }

    void ShowText()
    {
        var (from, to) = Chosen;
        int start = ShownLength(m_text, from);
        // The composition is shown in the place of the selection that it will replace.
        m_label.Text = Shown(IsComposing ? m_text[..from] + m_composition + m_text[to..] : m_text);
        m_label.Composed = (start, start + ShownLength(m_composition, m_composition.Length));
        m_label.Chosen = IsComposing
            ? (ShownCaret, start + ShownLength(m_composition, m_converted.To)) : (start, ShownLength(m_text, to));
        m_hint?.Object.IsActive = m_label.Text.Length == 0;
        if (IsFocused)
        {
            ShowCaret();
            return;
        }
        m_label.Shift = 0f;
        m_caretView?.Enabled = false;
    }

    void ShowCaret()
    {
        if (m_caretView == null)
        {
            m_caretView = new SceneObject("Caret", m_label.Object).Add<ImageView>();
            m_caretView.TakesTouches = false;
            m_caretView.Place.HasRect = true;
        }
        m_caretView.Color = m_label.Color;
        m_caretMovedAt = Clock.UnscaledNow;
        var place = m_caretView.Place;
        place.Size = new Vector2(CaretWidth, m_label.Size * 1.2f);
        KeepCaretInside();
        place.LocalPosition = new Vector3(m_label.CaretAt(ShownCaret), 0f);
    }

    /// <summary>Scrolls a line that is longer than the field, so that the caret is visible.</summary>
    void KeepCaretInside()
    {
        if (m_lines) return;

        float left = m_label.Place.Rect.X, right = m_label.Place.Rect.Right - CaretWidth;
        // If the line has become shorter, it is moved back first.
        m_label.Shift +=
            Math.Max(0f, Math.Min(left - m_label.CaretAt(0).X, right - m_label.CaretAt(m_label.Text.Length).X));
        float caret = m_label.CaretAt(ShownCaret).X;
        m_label.Shift += Math.Min(0f, right - caret) + Math.Max(0f, left - caret);
    }

    string Shown(string text) => m_hidden ? new string('●', CountCharacters(text)) : text;

    /// <summary>How many letters show for the beginning of a text.</summary>
    int ShownLength(string text, int end) => m_hidden ? CountCharacters(text.AsSpan(0, end)) : end;

    int ShownCaret => IsComposing
        ? ShownLength(m_text, Chosen.From) + ShownLength(m_composition, m_converted.From)
        : ShownLength(m_text, m_caret);

    /// <summary>Converts a position in the shown text to one in the real text.</summary>
    int SourceOf(int shown)
    {
        if (!m_hidden) return Math.Min(shown, m_text.Length);

        int place = 0;
        foreach (var rune in m_text.EnumerateRunes())
        {
            if (shown-- <= 0) break;

            place += rune.Utf16SequenceLength;
        }
        return place;
    }
}
