using kvo.engine.input;
using kvo.engine.system;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.engine.tests.ui;

public sealed class TextInputTests : ScreenTest
{
    readonly List<string> m_heard = [];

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

    void Keys(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys) Input.PressKey(key);
        Host.Frame();
    }

    [Fact]
    public void The_limit_counts_characters_and_no_halves_of_a_pair()
    {
        var field = ShowField("m_limit = 3");
        field.Focus();
        Input.Type("あ😀\tいう");
        Host.Frame();
        Assert.Equal("あ😀い", field.Text);
        Keys(Key.Left, Key.Backspace);
        Assert.Equal("あい", field.Text);
        Keys(Key.Home, Key.Delete);
        Assert.Equal("い", field.Text);
    }

    [Fact]
    public void Only_Enter_ends_and_only_Escape_cancels_and_neither_reaches_the_game()
    {
        var field = ShowField();
        field.Text = "前";
        Clock.Scale = 0f;
        Tap(field.Object);
        Assert.True(field.IsFocused);
        Input.Type("後");
        Tap(new Vector2(900, 300));
        Assert.Equal((false, "前後"), (field.IsFocused, field.Text));
        Assert.Empty(m_heard);

        field.Focus();
        Keys(Key.Enter);
        Assert.Equal(["ended 前後"], m_heard);

        field.Focus();
        Input.Type("x");
        Keys(Key.Escape);
        Assert.False(Host.Keyboard.IsBackPressed);
        Assert.Equal(("前後", "canceled"), (field.Text, m_heard[^1]));
        Keys(Key.Escape);
        Assert.True(Host.Keyboard.IsBackPressed);
    }

    [Fact]
    public void The_whole_text_can_be_chosen_copied_and_replaced_by_a_pasted_one()
    {
        var field = ShowField("m_limit = 4");
        field.Text = "まえの名";
        Clipboard.Write("");
        field.Focus();
        Keys(Key.Copy);
        Assert.Equal("", Clipboard.Text);
        Keys(Key.SelectAll, Key.Copy, Key.Paste);
        Assert.Equal(("まえの名", "まえの名"), (field.Text, Clipboard.Text));

        Clipboard.Write($"春{SquareLetters.Unknown}の\n名前");
        Keys(Key.SelectAll, Key.Left, Key.Paste);
        Assert.Equal("まえの名", field.Text);
        Keys(Key.SelectAll, Key.Paste);
        Assert.Equal("春の名前", field.Text);
        Keys(Key.SelectAll, Key.Cut);
        Assert.Equal(("", "春の名前"), (field.Text, Clipboard.Text));
    }

    [Fact]
    public void In_several_lines_Enter_breaks_the_line()
    {
        var field = ShowField("m_lines = yes");
        field.Focus();
        Input.Type("ab");
        Keys(Key.Enter);
        Input.Type("cd");
        Keys(Key.Up, Key.Backspace);
        Assert.Equal("a\ncd", field.Text);
        Assert.Empty(m_heard);
    }

    [Fact]
    public void What_is_composed_shows_but_counts_only_when_it_is_done()
    {
        var field = ShowField();
        field.Focus();
        Input.Type("い");
        Input.Compose("ろは", 2);
        // Enter belongs to the input method now.
        Keys(Key.Enter);
        Assert.Equal(("い", "いろは"), (field.Text, Label(field)));
        Assert.NotNull(Host.Keyboard.TextArea);
        Input.Compose("", 0);
        Input.Type("路");
        Host.Frame();
        Assert.Equal(("い路", "い路"), (field.Text, Label(field)));
        Assert.Empty(m_heard);
    }

    [Fact]
    public void A_password_shows_a_dot_for_each_character()
    {
        var field = ShowField("m_hidden = yes");
        Assert.True(field.Object.Find("Hint")!.IsActive);
        field.Focus();
        Input.Type("a😀");
        Clipboard.Write("");
        Keys(Key.SelectAll, Key.Copy, Key.Right);
        Assert.Equal("", Clipboard.Text);
        Assert.Equal("●●", Label(field));
        Assert.False(field.Object.Find("Hint")!.IsActive);
    }
}
