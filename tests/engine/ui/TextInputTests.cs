/*
 * Checks the text field: typing, limits, selection, clipboard, passwords and input method
 * compositions. ShowField builds a field and writes its Ended and Canceled events to m_heard.
 * Input is queued and takes effect when a frame runs, which Keys and Tap do themselves, while Type
 * and Compose need a frame afterwards. Text is what the field holds, and the label is what it
 * shows; the two differ during a composition and for passwords. The clipboard is static, so tests
 * that expect it to stay empty clear it first.
 */
using kvo.engine.input;
using kvo.engine.system;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.engine.tests.ui;

public sealed class TextInputTests : ScreenTest
{
    readonly List<string> m_heard = [];

    /// <summary>
    /// The default limit of 0 means no limit, as the tests with longer texts rely on.
    /// </summary>
    TextInput ShowField(string settings = "m_limit = 0")
    {
        var field = Show($"""
            Field 200x40 at 0,0
              + ImageView
              + TextInput
                m_label = Label
                m_hint = Hint
                {settings}
              Hint
                + TextLabel
                  m_text = "なまえ"
              Label
                + TextLabel
                  m_align = Left
            """).Get<TextInput>()!;
        field.Ended.Add(text => m_heard.Add($"ended {text}"));
        field.Canceled.Add(() => m_heard.Add("canceled"));
        return field;
    }

    string Label(TextInput field) => field.Object.Find<TextLabel>("Label")!.Text;

    /// <summary>
    /// Queues the keys first and then runs one frame, so they are handled in order within that
    /// frame.
    /// </summary>
    void Keys(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys) Input.PressKey(key);
        Host.Frame();
    }

    [Fact]
    public void The_limit_of_a_text_field_counts_whole_characters()
    {
        var field = ShowField("m_limit = 3");
        field.Focus();
        // The emoji takes two chars but counts as one character. The tab is dropped, and the last
        // letter is the fourth and no longer fits.
        Input.Type("あ😀\tいう");
        Host.Frame();
        Assert.Equal("あ😀い", field.Text);
        // Moves the caret between the emoji and the last letter, then removes both chars of the
        // emoji at once.
        Keys(Key.Left, Key.Backspace);
        Assert.Equal("あい", field.Text);
        Keys(Key.Home, Key.Delete);
        Assert.Equal("い", field.Text);
    }

    [Fact]
    public void Enter_ends_and_Escape_cancels_typing_without_reaching_the_game()
    {
        var field = ShowField();
        field.Text = "前";
        Clock.Scale = 0f;
        Tap(field.Object);
        Assert.True(field.IsFocused);
        // Queued before the press beside the field, so the letter still arrives. Leaving this way
        // keeps the text but reports neither an end nor a cancel.
        Input.Type("後");
        Tap(new Vector2(900, 300));
        Assert.Equal((false, "前後"), (field.IsFocused, field.Text));
        Assert.Empty(m_heard);

        field.Focus();
        Keys(Key.Enter);
        Assert.Equal(["ended 前後"], m_heard);

        field.Focus();
        Input.Type("x");
        // Escape restores the text from the time of the focus. The field uses up this key press,
        // so the game sees no back key until the next one, when the field has no focus.
        Keys(Key.Escape);
        Assert.False(Host.Keyboard.IsBackPressed);
        Assert.Equal(("前後", "canceled"), (field.Text, m_heard[^1]));
        Keys(Key.Escape);
        Assert.True(Host.Keyboard.IsBackPressed);
    }

    /// <summary>Keys are pressed one after the other, those with a plus together with Shift.</summary>
    [Theory]
    [InlineData("+Left +Left", "ab cd eX")]
    [InlineData("+Home", "X")]
    [InlineData("Home Right +End +Left", "aXg")]
    [InlineData("Left +Left +Left Left", "ab cd Xefg")]
    [InlineData("+Home Right", "ab cd efgX")]
    [InlineData("SelectAll Left", "Xab cd efg")]
    [InlineData("+Left +Left Backspace", "ab cd eX")]
    [InlineData("Home +Right Delete", "Xb cd efg")]
    [InlineData("+Left +Left Cut Home Paste", "fgXab cd e")]
    [InlineData("Home +Right +Right Copy Right Paste", "ababX cd efg")]
    public void Text_can_be_selected_with_keys_and_replaced_by_typing(string keys, string expected)
    {
        var field = ShowField();
        field.Text = "ab cd efg";
        field.Focus();
        foreach (string key in keys.Split(' '))
        {
            // Shift is queued in the same frame as its key and released after it. In "Left +Left
            // +Left Left" the selection is "ef", and the last Left only goes to its left end, so
            // the X lands before the "e".
            if (key[0] == '+') Input.PressKey(Key.Shift);
            Keys(Enum.Parse<Key>(key.TrimStart('+')));
            Input.ReleaseKey(Key.Shift);
        }
        Input.Type("X");
        Host.Frame();
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void Text_can_be_selected_by_a_drag_a_double_click_and_a_click_with_Shift()
    {
        var field = ShowField();
        field.Text = "ab cd efg";
        Press(Gap(1));
        Drag(Gap(3), Gap(5));
        Release(Gap(5));
        Assert.Equal("b cd", Copied());

        // Lets time pass, so that the next tap is not joined with the press before it into a
        // double click.
        Frames(30);
        Tap(Gap(4));
        Tap(Gap(4));
        Assert.Equal("cd", Copied());

        Frames(30);
        // Sets the caret after the last letter. The tap with Shift then extends the selection from
        // there back to gap 7, which gives "fg".
        Tap(Gap(9));
        Input.PressKey(Key.Shift);
        Tap(Gap(7));
        Input.ReleaseKey(Key.Shift);
        Assert.Equal("fg", Copied());

        // Western letters are ten pixels wide here, and the field is in the upper left corner.
        static Vector2 Gap(int letters) => new(letters * 10f, 700f);

        string Copied()
        {
            Keys(Key.Copy);
            return Clipboard.Text;
        }
    }

    [Fact]
    public void A_click_does_not_scroll_a_line_that_is_longer_than_its_field()
    {
        var field = ShowField();
        field.Text = new string('a', 30);
        field.Focus();
        for (int i = 0; i < 2; i++)
        {
            Tap(new Vector2(100f, 700f));
            // Keeps the second tap from becoming a double click, which would select the word for
            // the X to replace. If the first tap had scrolled the line, the second would hit
            // another letter.
            Frames(30);
        }
        Input.Type("X");
        Host.Frame();
        // 200 of 300 pixels are visible, and the caret after the last letter.
        Assert.Equal(20, field.Text.IndexOf('X'));
    }

    [Fact]
    public void The_whole_text_can_be_selected_copied_and_replaced_by_pasting()
    {
        var field = ShowField("m_limit = 4");
        field.Text = "まえの名";
        Clipboard.Write("");
        field.Focus();
        Keys(Key.Copy);
        Assert.Equal("", Clipboard.Text);
        // Pasting over the selection works in a full field, as the selected letters make room
        // first.
        Keys(Key.SelectAll, Key.Copy, Key.Paste);
        Assert.Equal(("まえの名", "まえの名"), (field.Text, Clipboard.Text));

        // The unknown letter and the line break are left out before the limit is applied, so
        // exactly four letters remain. Without a selection the field is full and the paste changes
        // nothing.
        Clipboard.Write($"春{SquareLetters.Unknown}の\n名前");
        Keys(Key.SelectAll, Key.Left, Key.Paste);
        Assert.Equal("まえの名", field.Text);
        Keys(Key.SelectAll, Key.Paste);
        Assert.Equal("春の名前", field.Text);
        Keys(Key.SelectAll, Key.Cut);
        Assert.Equal(("", "春の名前"), (field.Text, Clipboard.Text));
    }

    [Fact]
    public void In_a_field_with_several_lines_Enter_breaks_the_line()
    {
        var field = ShowField("m_lines = yes");
        field.Focus();
        Input.Type("ab");
        Keys(Key.Enter);
        Input.Type("cd");
        // Up goes from the end of "cd" to the end of "ab", where Backspace removes the "b".
        Keys(Key.Up, Key.Backspace);
        Assert.Equal("a\ncd", field.Text);
        Assert.Empty(m_heard);
    }

    [Fact]
    public void A_composition_is_shown_but_becomes_text_only_when_it_is_finished()
    {
        var field = ShowField("m_limit = 3");
        field.Text = "いは";
        field.Focus();
        Keys(Key.Left);
        Input.Compose("ろじは", 1, 2);
        // All keys are handled by the input method now.
        Keys(Key.Enter, Key.Escape, Key.Backspace, Key.Left, Key.SelectAll);
        Assert.False(Host.Keyboard.IsBackPressed);
        Assert.Equal(("いは", "いろじはは"), (field.Text, Label(field)));
        var label = field.Object.Find<TextLabel>("Label")!;
        // Ranges are start and end in the shown text. The composition begins at the caret, 1, and
        // its chosen part one letter later with a length of two, hence 2 to 4. The limit of 3 does
        // not cut the composition.
        Assert.Equal(((1, 4), (2, 4)), (label.Composed, label.Chosen));
        // Two letters of twenty pixels are before the part that is being converted.
        Assert.Equal(40f, Camera.ToScreen(Host.Keyboard.TextArea!.Value.Min).X, 0.01f);

        Input.Compose("", 0);
        // The finished text has to obey the limit: beside the two letters there is room for one,
        // so the second is dropped.
        Input.Type("路地");
        Host.Frame();
        Assert.Equal(("い路は", "い路は"), (field.Text, Label(field)));
        Assert.Empty(m_heard);
    }

    [Fact]
    public void A_cancelled_composition_leaves_the_selected_text_unchanged()
    {
        var field = ShowField();
        field.Text = "前後";
        // Hiding the field has to come last, because it stays hidden. After that, Escape must
        // reach the game.
        Action[] ends = [() => Input.Compose("", 0), () => field.Object.IsActive = false];
        foreach (var end in ends)
        {
            field.Focus();
            Keys(Key.SelectAll);
            Input.Compose("まえ", -1);
            Host.Frame();
            Assert.Equal("まえ", Label(field));
            end();
            Host.Frame();
            Assert.Equal(("前後", "前後"), (field.Text, Label(field)));
        }
        Keys(Key.Escape);
        Assert.True(Host.Keyboard.IsBackPressed);
    }

    [Fact]
    public void A_press_beside_the_field_finishes_the_composition()
    {
        var field = ShowField("m_limit = 3");
        field.Text = "前";
        field.Focus();
        Input.Compose("まちかど", -1);
        Host.Frame();
        Tap(new Vector2(900, 300));
        Host.Frame();
        // One of three places is taken, so two letters of the composition are kept.
        Assert.Equal(("前まち", "前まち"), (field.Text, Label(field)));
        Assert.False(field.IsFocused);
    }

    [Fact]
    public void A_password_shows_a_dot_for_each_character()
    {
        var field = ShowField("m_hidden = yes");
        Assert.True(field.Object.Find("Hint")!.IsActive);
        field.Focus();
        Input.Type("a😀");
        Clipboard.Write("");
        // Copying a password must leave the clipboard empty. Right then drops the selection, so
        // the composition is added at the end instead of replacing the text.
        Keys(Key.SelectAll, Key.Copy, Key.Right);
        Assert.Equal("", Clipboard.Text);
        Assert.Equal("●●", Label(field));
        Input.Compose("あい", 2);
        Host.Frame();
        Assert.Equal("●●●●", Label(field));
        Assert.False(field.Object.Find("Hint")!.IsActive);
    }
}
