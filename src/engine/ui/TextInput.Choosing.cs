using kvo.engine.input;

namespace kvo.engine.ui;

public partial class TextInput : IPointerClick, IDrag
{
    const float DoubleClickSeconds = 0.4f;
    const float DoubleClickPixels = 10f;

    /// <summary>The keys that move the caret. With Shift, they select the text in between.</summary>
    static readonly Dictionary<Key, Func<TextInput, int>> CaretKeys = new()
    {
        [Key.Left] = static field => field.LeavesChosen ? field.Chosen.From : field.Before(field.m_caret),
        [Key.Right] = static field => field.LeavesChosen ? field.Chosen.To : field.After(field.m_caret),
        [Key.Up] = static field => field.SourceOf(field.m_label.SourceInLine(field.ShownCaret, -1)),
        [Key.Down] = static field => field.SourceOf(field.m_label.SourceInLine(field.ShownCaret, 1)),
        [Key.Home] = static field => field.Edge(field.m_caret, -1, static letter => letter == '\n'),
        [Key.End] = static field => field.Edge(field.m_caret, 1, static letter => letter == '\n'),
    };

    int m_caret;

    /// <summary>The other end of the selection. If the caret stands there, nothing is selected.</summary>
    int m_anchor;
    float m_pressedAt = float.NegativeInfinity;
    Vector2 m_pressedPlace;

    /// <summary>The selected text, which can be copied and is replaced by typing.</summary>
    (int From, int To) Chosen => (Math.Min(m_anchor, m_caret), Math.Max(m_anchor, m_caret));

    string ChosenText => m_text[Chosen.From..Chosen.To];

    bool HasChosen => m_anchor != m_caret;

    bool LeavesChosen => HasChosen && !Keyboard.Current.IsHeld(Key.Shift);

    /// <summary>Places the caret. A second press selects the word.</summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        bool hadFocus = IsFocused;
        int place = PlaceAt(pointer);
        Focus(place);
        if (!IsFocused || IsComposing) return;

        bool isDouble = Clock.UnscaledNow - m_pressedAt < DoubleClickSeconds
            && Vector2.Distance(pointer.Position, m_pressedPlace) < DoubleClickPixels;
        m_pressedAt = isDouble ? float.NegativeInfinity : Clock.UnscaledNow;
        m_pressedPlace = pointer.Position;
        if (isDouble) Choose(Edge(place, -1, char.IsWhiteSpace), Edge(place, 1, char.IsWhiteSpace));
        else MoveCaret(place, hadFocus && Keyboard.Current.IsHeld(Key.Shift));
    }

    /// <summary>
    /// The press has done everything. This only keeps the click from reaching what lies behind the field.
    /// </summary>
    public void OnPointerClick(PointerEvent pointer) { }

    public void OnDrag(PointerEvent pointer)
    {
        if (IsFocused && !IsComposing) MoveCaret(PlaceAt(pointer), isChoosing: true);
    }

    void Choose(int from, int to)
    {
        m_anchor = from;
        MoveCaret(to, isChoosing: true);
    }

    void MoveCaret(int to, bool isChoosing)
    {
        m_caret = to;
        if (!isChoosing) m_anchor = to;
        ShowText();
    }

    int PlaceAt(PointerEvent pointer) =>
        Camera.Main is { } camera ? SourceOf(m_label.SourceAt(camera.ToWorld(pointer.Position))) : m_caret;

    /// <summary>Finds the nearest edge of a line or a word, backwards or forwards.</summary>
    int Edge(int place, int step, Func<char, bool> isBetween)
    {
        int next = step < 0 ? -1 : 0;
        while (place + next >= 0 && place + next < m_text.Length && !isBetween(m_text[place + next])) place += step;
        return place;
    }

    // A character may take two places.
    int Before(int place) => place == 0 ? 0 : place - (place > 1 && char.IsSurrogatePair(m_text, place - 2) ? 2 : 1);
    int After(int place) => place >= m_text.Length ? place : place + (char.IsSurrogatePair(m_text, place) ? 2 : 1);
}
