/*
 * Builds single widgets from templates, taps them at their place on the screen and compares their
 * state and callbacks. Tests that tap run a frame after Show, before the first tap. A switch
 * ignores a press that follows too soon on another, so a test that wants both to count calls
 * WaitForSingleClick between them; the plain buttons here are tapped without a pause.
 */
using kvo.engine.animators;
using kvo.engine.input;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.client.tests.ui;

public sealed class WidgetTests : UiTest
{
    [Fact]
    public void One_switch_of_a_group_is_on()
    {
        var group = Show<cToggleButtonGroup>(
            "Tabs 600x100 at 0,0\n  + cToggleButtonGroup\n    m_toggleButtonNode = .\n  + RowLayout");
        var heard = new List<int>();
        group.SetPressEvent(heard.Add);
        var buttons = new List<cToggleButton>();
        for (int id = 1; id <= 3; id++)
        {
            var button = Show<cToggleButton>("""
                B 100x100
                  + ImageView
                  + Button
                  + Animator
                  + cToggleButton
                    m_button = :Button
                    m_texts = Text:TextLabel
                  Text
                    + TextLabel
                """);
            button.SetText($"{id}");
            group.Add(button, id, asChild: true);
            buttons.Add(button);
        }
        Host.Frame();
        // Select changes the number without calling back; a tap also reports its id. The ids begin
        // at 1, which leaves 0 to mean that no switch is on.
        group.Select(2);
        Assert.Equal((0, 2, "3"),
            (heard.Count, group.GetSelectButtonNumber, buttons[2].Object.Find<TextLabel>("Text")!.Text));
        Tap(PlaceOf(buttons[2]));
        Assert.Equal("3", string.Join(" ", heard));
        Assert.Equal((3, true, false),
            (group.GetSelectButtonNumber, buttons[2].Get<Animator>()!.GetSwitch("Select"), buttons[1]
                .Get<Animator>()!.GetSwitch("Select")));
        // When code switches it off, it stays off without a callback.
        WaitForSingleClick();
        Tap(PlaceOf(buttons[2]));
        Assert.Equal((1, 0), (heard.Count, group.GetSelectButtonNumber));

        // With IsOnOnly a tap can't switch it off again. Its Button is disabled while it is on, so
        // the second tap adds nothing, and is enabled once another switch takes over.
        buttons[0].IsOnOnly = true;
        Tap(PlaceOf(buttons[0]));
        Tap(PlaceOf(buttons[0]));
        Assert.Equal("3 1", string.Join(" ", heard));
        Assert.Equal((true, false), (buttons[0].ButtonState, buttons[0].Button!.Enabled));
        Tap(PlaceOf(buttons[1]));
        Assert.Equal((false, true), (buttons[0].ButtonState, buttons[0].Button!.Enabled));
    }

    [Fact]
    public void A_switching_button_returns_to_its_first_state_after_the_last()
    {
        var button = Show<cSwitchingButton>("""
            Speed 100x100 at 0,0
              + ImageView
              + Button
              + cSwitchingButton
                m_button = :Button
                m_targets = One, Two, Three
                m_startId = 1
              One
              Two
              Three
            """);
        Host.Frame();
        Assert.Equal([false, true, false], button.Object.Children.Select(static child => child.IsActive));
        // The counter goes from m_startId 1 to 2 and then, past the last of the three targets, to
        // 0. Only the target at the counter is active.
        Tap(PlaceOf(button));
        Tap(PlaceOf(button));
        Assert.Equal(0, button.Counter);
        Assert.Equal([true, false, false], button.Object.Children.Select(static child => child.IsActive));
    }

    [Fact]
    public void A_button_is_disabled_for_a_moment_after_a_click()
    {
        var limit = Show<TimeLimitButton>("""
            Buy 100x100 at 0,0
              + TimeLimitButton
                m_button = :Button
                m_LimitTime = 1
              + ImageView
              + Button
            """);
        var button = limit.Get<Button>()!;
        int clicks = 0;
        button.Click.Add(() => clicks++);
        Host.Frame();
        Tap(PlaceOf(button));
        Tap(PlaceOf(button));
        Assert.Equal((1, false), (clicks, button.Interactable));
        bool isDone = false;
        // This blockade lasts a full second from here and must go on while the scaled clock stands
        // still. It holds after 29 frames and is over by frame 32.
        limit.StartBlockade(() => isDone = true);
        Clock.Scale = 0f;
        Frames(29);
        Assert.False(isDone || button.Interactable);
        Frames(3);
        Assert.True(isDone && button.Interactable);

        // The click still reaches its handler, but a ClickFunc that returns false keeps the
        // blockade from starting.
        limit.ClickFunc = static () => false;
        Tap(PlaceOf(button));
        Assert.Equal((2, true), (clicks, button.Interactable));
        // Switching the object off in the middle of a blockade frees the button at once, so that
        // it does not come back locked.
        limit.StartBlockade(null);
        limit.Object.IsActive = false;
        Assert.True(button.Interactable);
    }

    [Theory]
    [InlineData(0, false, "")]
    [InlineData(1, true, "1")]
    [InlineData(99, true, "99")]
    [InlineData(100, true, "99+")]
    public void A_badge_shows_a_number_up_to_its_limit_and_is_hidden_for_0(int count, bool isShown, string text)
    {
        var badge =
            Show<NumBadgeView>("Badge 40x28\n  + NumBadgeView\n    m_text = Text:TextLabel\n  Text\n    + TextLabel");
        badge.Setup(count);
        Assert.Equal((isShown, text), (badge.Object.IsActive, badge.Object.Find<TextLabel>("Text")!.Text));
    }

    [Fact]
    public void A_muted_volume_keeps_its_value()
    {
        var row = Show<cSoundVolumeChanger>("""
            Row 600x100 at 0,0
              + cSoundVolumeChanger
                m_slider = Bar:Slider
                m_muteButton = Mute:cToggleButtonBase
                m_minusButton = Minus:Button
                m_plusButton = Plus:Button
              Bar 200x20 at 100,40
                + Slider
                  m_max = 10
              Mute 50x50 at 400,0
                + ImageView
                + Button
                + cToggleButtonBase
                  m_button = Mute:Button
              Minus 50x50 at 0,0
                + ImageView
                + Button
                click -> :cSoundVolumeChanger.OnMinusButton()
              Plus 50x50 at 300,0
                + ImageView
                + Button
                click -> :cSoundVolumeChanger.OnPlusButton()
            """);
        Host.Frame();
        var slider = row.Object.Find<Slider>("Bar")!;
        var data = cSoundVolumeSaveData.GetDefaultData();
        float heard = -1f;
        row.Setup(data, changed => heard = changed.EffectiveRate);
        // The slider shows the rate times its maximum of 10, so the default of 0.5 stands at 5 and
        // a press of Plus adds 0.1.
        Assert.Equal(5f, slider.Value, 0.001f);
        Tap(PlaceOf(row.Object.Find("Plus")!));
        Assert.Equal((0.6f, 0.6f), (heard, data.volume_rate));
        // Four of the six presses lead from 0.6 to 1, and the other two must leave it there. The
        // comparison is exact, without the tolerance used above.
        for (int i = 0; i < 6; i++) Tap(PlaceOf(row.Object.Find("Plus")!));
        Assert.Equal((1f, 10f), (data.volume_rate, slider.Value));
        // Muting changes what is heard and shown but leaves volume_rate at 1, which is how
        // unmuting can bring back 1 and 10.
        Tap(PlaceOf(row.Object.Find("Mute")!));
        Assert.Equal((0f, 0f, 1f, false), (heard, slider.Value, data.volume_rate, slider.Interactable));
        WaitForSingleClick();
        Tap(PlaceOf(row.Object.Find("Mute")!));
        Assert.Equal((1f, 10f, true), (heard, slider.Value, slider.Interactable));

        eSoundPlayerType.IntroBgm.SaveVolumeSaveData(data);
        // Both kinds of music share one saved volume: what is saved for IntroBgm is read back for
        // Bgm.
        Assert.Equal(1f, eSoundPlayerType.Bgm.GetVolumeSaveData().volume_rate);
        // The rate in data is 1 by now, so this also shows that the defaults are not touched by
        // changes to an earlier copy. The text pins the JSON names of the fields.
        Assert.Equal("""{"mute":false,"volume_rate":0.5}""", JsonMapper.Write(cSoundVolumeSaveData.GetDefaultData()));
    }

    /// <summary>
    /// The rows include a word inside a longer text and one split by an invisible character. Case
    /// matters: the same word is refused in capitals but passes in mixed case. Emoji are refused
    /// too, while a few symbols such as the star pass.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("ハルの庭", true)]
    [InlineData("馬鹿", false)]
    [InlineData("あの馬鹿野郎が", false)]
    [InlineData("馬\u200B鹿", false)]
    [InlineData("FUCK you", false)]
    [InlineData("fUcK", true)]
    [InlineData("晴れ☀", false)]
    [InlineData("こんにちは😀", false)]
    [InlineData("🇯🇵", false)]
    [InlineData("⭐©", true)]
    // Harmless words contain words that a careless list would forbid: ばか in ばかり, 人殺し in 巨人殺し.
    [InlineData("がんばるばかり。ハルくんにカフェラテを", true)]
    [InlineData("巨人殺しとイカス野郎、星屑女神とちびっこ", true)]
    public void Texts_of_players_can_not_contain_forbidden_words_and_emoji(string text, bool isAllowed) =>
        Assert.Equal(isAllowed, cNgWordData.IsEnableWord(text));

    [Fact]
    public void A_name_with_a_forbidden_word_is_refused_but_can_be_corrected()
    {
        var page = Show<cPopupInputDeckName>("""
            Page 640x360 at 100,100
              + cPopupInputDeckName
                m_title = Title:TextLabel
                m_desc = Title:TextLabel
                m_input = Input:NativeInputField
                m_limit = Limit:TextLabel
              Title
                + TextLabel
              Limit
                + TextLabel
                  m_text = "{0}文字まで"
              Input 400x50 at 0,100
                + ImageView
                + NativeInputField
                  m_label = Input/Text:TextLabel
                Text 400x50
                  + TextLabel
            """);
        var input = page.Object.Find<NativeInputField>("Input")!;
        var decided = new List<string>();
        page.Setup(kvo.database.eMessage.INPUT_TEAM_NAME, "朝", decided.Add, 10);
        page.SetNgWord(true);
        Assert.Equal(("10文字まで", 10, "朝"),
            (page.Object.Find<TextLabel>("Limit")!.Text, input.CharacterLimit, input.Text));
        input.Focus();
        Input.Type("の馬鹿");
        Host.Frame();
        Input.PressKey(Key.Enter);
        Frames(3);
        // Enter must neither report the name nor throw away what was typed, so that the player can
        // correct it.
        Assert.Equal((0, "朝の馬鹿"), (decided.Count, input.Text));
        page.SetNgWord(false);
        page.OnDecideButton();
        Assert.Equal(["朝の馬鹿"], decided);
        input.Focus();
        // Enter is still held from before. Escape then brings back the text given to Setup, not
        // the one decided last.
        Input.ReleaseKey(Key.Enter);
        Input.PressKey(Key.Escape);
        Host.Frame();
        Assert.Equal("朝", input.Text);
    }

    /// <summary>A double click on a switch counts as one.</summary>
    void WaitForSingleClick()
    {
        // Runs as many frames as the double click time needs, counted in steps of the clock, so
        // the next tap counts as a new click.
        for (float left = LastClick.DoubleClickSeconds; left > 0f; left -= Clock.StepLength) Host.Frame();
    }
}
