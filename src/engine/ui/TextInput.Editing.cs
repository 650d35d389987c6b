using System.Text;
using kvo.engine.input;
using kvo.engine.system;

namespace kvo.engine.ui;

public partial class TextInput
{
    /// <summary>The keys that change the text. Those that only move the caret are in <see cref="CaretKeys"/>.</summary>
    static readonly Dictionary<Key, Action<TextInput>> EditingKeys = new()
    {
        [Key.SelectAll] = static field => field.Choose(0, field.m_text.Length),
        [Key.Copy] = static field => field.Copy(),
        [Key.Cut] = static field =>
        {
            if (field.Copy()) field.Replace("");
        },
        [Key.Paste] = static field => field.Insert(Clipboard.Read()),
        [Key.Enter] = static field => field.TakeEnter(),
        [Key.Escape] = static field => field.Cancel(),
        [Key.Backspace] = static field => field.Erase(field.Before(field.m_caret)),
        [Key.Delete] = static field => field.Erase(field.After(field.m_caret)),
    };

    string m_before = "";

    /// <summary>
    /// The text that an input method is composing. It is shown in the field, but belongs to its text only when it is
    /// complete, or when the player presses beside the field.
    /// </summary>
    string m_composition = "";

    /// <summary>The part of the composition that is being converted. Its caret stands at the beginning.</summary>
    (int From, int To) m_converted;

    bool IsComposing => m_composition.Length > 0;

    /// <summary>
    /// Inserts typed or pasted characters. Those beyond the limit and those that can't be shown are left out.
    /// </summary>
    internal void Insert(string typed)
    {
        m_composition = "";
        var taken = new StringBuilder();
        int free = m_limit > 0
            ? m_limit - CountCharacters(m_text) + CountCharacters(ChosenText) : int.MaxValue;
        foreach (var rune in typed.EnumerateRunes())
        {
            if (Rune.IsControl(rune) ? !m_lines || rune.Value != '\n' : !CanShow(rune)) continue;
            if (free-- <= 0) break;

            taken.Append(rune.ToString());
        }
        if (taken.Length > 0) Replace(taken.ToString());
        else ShowText();
    }

    internal void Compose(string text, int start, int length)
    {
        m_composition = text;
        int from = start < 0 ? text.Length : Math.Min(start, text.Length);
        m_converted = (from, Math.Clamp(from + length, from, text.Length));
        ShowText();
    }

    /// <summary>Whether the field has used the key, so that the game doesn't get it.</summary>
    internal bool TakeKey(Key key)
    {
        // The input method uses all keys.
        if (IsComposing) return true;

        if (CaretKeys.TryGetValue(key, out var move)) MoveCaret(move(this), Keyboard.Current.IsHeld(Key.Shift));
        else if (EditingKeys.TryGetValue(key, out var edit)) edit(this);
        else return false;
        return true;
    }

    static bool CanShow(Rune rune) => GameHost.Running.TextShaper?.Knows(rune.Value) ?? true;

    /// <summary>Copies the selected text, except for passwords.</summary>
    bool Copy()
    {
        if (!HasChosen || m_hidden) return false;

        Clipboard.Write(ChosenText);
        return true;
    }

    void TakeEnter()
    {
        if (m_lines)
        {
            Insert("\n");
            return;
        }
        Unfocus();
        m_ended.Invoke(m_text);
    }

    void Cancel()
    {
        Unfocus();
        Text = m_before;
        m_canceled.Invoke();
    }

    /// <summary>Deletes the selection, or else the text between the caret and another place.</summary>
    void Erase(int beside)
    {
        if (!HasChosen) m_anchor = beside;
        Replace("");
    }

    /// <summary>Replaces the selection by a text, or inserts it at the caret.</summary>
    void Replace(string with)
    {
        var (from, to) = Chosen;
        m_caret = m_anchor = from + with.Length;
        Change(m_text.Remove(from, to - from).Insert(from, with));
    }

    void Change(string text)
    {
        bool isChange = m_text != text;
        m_text = text;
        ShowText();
        if (isChange) m_changed.Invoke(text);
    }

    static int CountCharacters(ReadOnlySpan<char> text)
    {
        int count = 0;
        foreach (var _ in text.EnumerateRunes()) count++;
        return count;
    }
}
