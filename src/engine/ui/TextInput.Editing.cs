using System.Text;
using kvo.engine.input;
using kvo.engine.system;

namespace kvo.engine.ui;

public partial class TextInput
{
    string m_before = "";
    string m_composition = "";
    int m_compositionCaret;
    int m_caret;

    /// <summary>Whether the next thing that is typed takes the place of the whole text.</summary>
    bool m_isAllChosen;

    /// <summary>Takes typed or pasted characters. What is too much, or can't be shown, is left out.</summary>
    internal void Insert(string typed)
    {
        m_composition = "";
        m_compositionCaret = 0;
        DropChosen();
        var taken = new StringBuilder();
        int free = m_limit > 0 ? m_limit - CountCharacters(m_text) : int.MaxValue;
        foreach (var rune in typed.EnumerateRunes())
        {
            if (Rune.IsControl(rune) ? !m_lines || rune.Value != '\n' : !CanShow(rune)) continue;
            if (free-- <= 0) break;

            taken.Append(rune.ToString());
        }
        Replace(m_caret, 0, taken.ToString());
    }

    internal void Compose(string text, int caret)
    {
        if (text.Length > 0) DropChosen();
        m_composition = text;
        m_compositionCaret = Math.Clamp(caret, 0, text.Length);
        ShowText();
    }

    /// <summary>Whether the field needed the key, so that the game doesn't see it.</summary>
    internal bool TakeKey(Key key)
    {
        // The input method works with these keys.
        if (m_composition.Length > 0) return true;
        if (key is Key.Backspace or Key.Delete && DropChosen()) return true;

        switch (key)
        {
            case Key.SelectAll: ChooseAll(); return true;
            case Key.Copy: Copy(); return true;
            case Key.Cut:
                if (Copy()) DropChosen();
                return true;
            case Key.Paste: Insert(Clipboard.Read()); return true;
            case Key.Enter when m_lines: Insert("\n"); return true;
            case Key.Enter: End(); return true;
            case Key.Escape: Cancel(); return true;
            case Key.Backspace: Replace(Before(m_caret), m_caret - Before(m_caret), ""); return true;
            case Key.Delete: Replace(m_caret, After(m_caret) - m_caret, ""); return true;
            case Key.Left: MoveCaret(Before(m_caret)); return true;
            case Key.Right: MoveCaret(After(m_caret)); return true;
            case Key.Up: MoveCaret(SourceOf(m_label.SourceInLine(ShownCaret, -1))); return true;
            case Key.Down: MoveCaret(SourceOf(m_label.SourceInLine(ShownCaret, 1))); return true;
            case Key.Home: MoveCaret(m_caret == 0 ? 0 : m_text.LastIndexOf('\n', m_caret - 1) + 1); return true;
            case Key.End: MoveCaret(m_text.IndexOf('\n', m_caret) is var end and >= 0
                ? end : m_text.Length); return true;
            default: return false;
        }
    }

    static bool CanShow(Rune rune) => GameHost.Running.TextShaper?.Knows(rune.Value) ?? true;

    void ChooseAll()
    {
        m_isAllChosen = m_text.Length > 0;
        m_caret = m_text.Length;
        ShowText();
    }

    /// <summary>Takes the chosen text along. Passwords stay here.</summary>
    bool Copy()
    {
        if (!m_isAllChosen || m_hidden) return false;

        Clipboard.Write(m_text);
        return true;
    }

    bool DropChosen()
    {
        if (!m_isAllChosen) return false;

        m_isAllChosen = false;
        Replace(0, m_text.Length, "");
        return true;
    }

    void End()
    {
        Unfocus();
        m_ended.Invoke(m_text);
    }

    void Cancel()
    {
        Unfocus();
        Text = m_before;
        m_canceled.Invoke();
    }

    void Replace(int start, int length, string with)
    {
        var text = m_text.Remove(start, length).Insert(start, with);
        m_caret = start + with.Length;
        Change(text);
    }

    void Change(string text)
    {
        bool isChange = m_text != text;
        m_text = text;
        ShowText();
        if (isChange) m_changed.Invoke(text);
    }

    void MoveCaret(int to)
    {
        m_isAllChosen = false;
        m_caret = to;
        ShowText();
    }

    // A character may take two places.
    int Before(int place) => place == 0 ? 0 : place - (place > 1 && char.IsSurrogatePair(m_text, place - 2) ? 2 : 1);
    int After(int place) => place >= m_text.Length ? place : place + (char.IsSurrogatePair(m_text, place) ? 2 : 1);

    static int CountCharacters(string text)
    {
        int count = 0;
        foreach (var _ in text.EnumerateRunes()) count++;
        return count;
    }
}
