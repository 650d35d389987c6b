/*
 * Checks message windows, a text field and toasts with keys, taps and typing, as a player would
 * use them. Windows get callbacks made by Note, which add a word to m_events, so the log tells
 * which answer was given and how often. Windows and toasts appear and move over several frames, so
 * the tests wait for a text or for calm before they act, and pause where two presses could count
 * as a double one. The constructor clears the shared game, so that no window of an earlier test is
 * left.
 */
using System.Numerics;
using kvo.client.account;
using kvo.client.flow;
using kvo.client.ui;
using kvo.database;
using kvo.engine.drawing;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.scene;

namespace kvo.journeys.ui;

public sealed class PopupsJourney : IClassFixture<RunningTitle>
{
    const int Order = 1500;

    readonly RunningTitle m_game;
    readonly List<string> m_events = [];

    public PopupsJourney(RunningTitle game)
    {
        m_game = game;
        game.Clear();
    }

    [Fact]
    public void The_back_key_answers_a_question_with_no()
    {
        WindowMessagePopupManager.OpenBattleRetry(Order, Note("yes"), Note("no"));
        m_game.Driver.WaitFor("はい");
        m_game.WaitUntilCalm();
        m_game.Driver.Press(Key.Escape);
        m_game.WaitUntilCalm();
        Assert.Equal(["no"], m_events);

        WindowMessagePopupManager.OpenItemMaxWarning(Order, Note("ok"));
        var notice = m_game.Driver.WaitFor<WindowMessagePopup>();
        m_game.WaitUntilCalm();
        m_game.Driver.Press(Key.Escape);
        m_game.WaitUntilCalm();
        // This window offers only OK, so the back key has no "no" to choose and must leave it
        // open. An answer given by the key would also show up as an extra entry in the log below.
        Assert.True(notice.IsAlive);
        m_game.Driver.Tap("OK");
        m_game.WaitUntilCalm();
        Assert.Equal(["no", "ok"], m_events);
        Assert.False(notice.IsAlive);
    }

    [Fact]
    public void A_notice_has_been_read_whatever_closes_it()
    {
        // For this notice the back key and a tap beside it both count as reading it, so the
        // callback must run once for each.
        foreach (var close in (Action[])[() => m_game.Driver.Press(Key.Escape), TapBeside])
        {
            WindowPopupPage.Tell(eMessage.TERM_IS_ALREADY_END, Note("read"));
            m_game.Driver.WaitFor("OK");
            m_game.Driver.Wait(1f);
            close();
            m_game.WaitUntilCalm();
        }
        Assert.Equal(["read", "read"], m_events);
    }

    [Fact]
    public void A_click_beside_the_notice_of_a_damaged_game_does_not_close_it_unread()
    {
        DamageNotice.Text = "保存データがこわれていました";
        CanvasManager.Instance.StartRoutine(DamageNotice.Show());
        m_game.Driver.WaitFor("OK");
        m_game.Driver.Wait(1f);
        TapBeside();
        m_game.WaitUntilCalm();
        // This tap is the real check: it needs the OK button, which is only there if the tap
        // beside has left the notice open.
        m_game.Driver.Tap("OK");
    }

    [Fact]
    public void Enter_presses_the_yellow_button_of_the_front_window()
    {
        // No window is open yet, so this press must do nothing. The count of two answers at the
        // end would reveal it if it were kept for later.
        m_game.Driver.Press(Key.Enter);
        WindowMessagePopupManager.OpenItemMaxWarning(Order, Note("ok"));
        // Opened last, the question lies in front, so Enter answers "yes" there first and only
        // then "ok" on the warning behind it.
        WindowMessagePopupManager.OpenBattleRetry(Order, Note("yes"), Note("no"));
        m_game.Driver.WaitFor("はい");
        foreach (string answer in (string[])["yes", "ok"])
        {
            // Sooner it would be the second half of a double press.
            m_game.Driver.Wait(LastClick.DoubleClickSeconds);
            m_game.WaitUntilCalm();
            m_game.Driver.Press(Key.Enter);
            m_game.WaitUntilCalm();
            Assert.Equal(answer, m_events[^1]);
        }
        Assert.Equal(2, m_events.Count);
    }

    /// <summary>Before the login a player may follow nobody.</summary>
    [Fact]
    public void The_player_is_told_when_the_limit_for_following_is_reached()
    {
        WindowMessagePopupManager.OpenFollowPopup(Order, null, "code", 12, "ハル", Note("followed"), Note("closed"));
        m_game.Driver.Tap("フォローする");
        m_game.Driver.WaitFor("フォローがいっぱいです");
        m_game.WaitUntilCalm();
        // The notice takes the place of the follow window. In the end the log holds "closed"
        // alone, since nobody was followed.
        Assert.Null(SceneObject.FindAnywhere<WindowFollowMessagePopup>());

        m_game.Driver.Tap("OK");
        m_game.WaitUntilCalm();
        Assert.Equal(["closed"], m_events);
    }

    [Fact]
    public void A_text_with_a_forbidden_word_is_not_accepted()
    {
        cPopupInputTextArea? page = null;
        WindowPageManager.Instance.CreateWindowAsync<cPopupInputTextArea>(
            "UI/DeckView/InputSelfIntroduction.prefab", popup =>
        {
            page = popup;
            // An accepted text goes straight into the log, so the log stays empty as long as the
            // page refuses it. The limit 48 appears in the hint that the test waits for.
            popup.Setup(eMessage.INPUT_PROFILE, "", m_events.Add, 48);
            popup.OpenAsDialog();
        }, ignoreIfStateChanged: true);
        m_game.Driver.WaitFor("48文字まで");
        m_game.WaitUntilCalm();
        // A press beside the field doesn't take it away from the player.
        m_game.Driver.Tap(Driver.PlaceOf(m_game.Driver.WaitFor("48文字まで")));
        m_game.Driver.Type("みんな馬鹿");
        m_game.Show("self-introduction");
        m_game.Driver.Tap("決定");
        m_game.Driver.WaitForTouch("閉じる");
        // This letter must get lost. Otherwise the two backspaces below would remove い and 鹿
        // instead of 馬鹿, and the text would end up as みんな馬なかよし.
        m_game.Driver.Type("い"); // behind the notice
        m_game.Driver.Tap("閉じる");
        m_game.WaitUntilCalm();
        Assert.True(page!.IsAlive);
        Assert.Empty(m_events);

        // The player can change it at once, without a press on the field.
        for (int i = 0; i < 2; i++) m_game.Driver.Press(Key.Backspace);
        m_game.Driver.Type("なかよし");
        m_game.Driver.Tap("決定");
        m_game.WaitUntilCalm();
        Assert.Equal(["みんななかよし"], m_events);
        Assert.False(page.IsAlive);
    }

    [Theory]
    [InlineData(WindowConnectionErrorPopupPage.Layout.GoToTitle, false)]
    [InlineData(WindowConnectionErrorPopupPage.Layout.GoToTitle | WindowConnectionErrorPopupPage.Layout.Retry, true)]
    public void A_retry_is_offered_only_after_failures_where_it_can_help(WindowConnectionErrorPopupPage.Layout layout,
        bool canRetry)
    {
        WindowConnectionErrorPopupPage.Open("", "通信に失敗しました", layout, static page => page.OpenAsDialog());
        // Both layouts have this button. Once it is there the popup is complete, so a retry button
        // that isn't found is really missing and not just late.
        m_game.Driver.WaitFor("タイトルへ");
        Assert.Equal(canRetry, m_game.Driver.Find("もう一度") != null);
    }

    [Fact]
    public void Toasts_are_above_everything_and_disappear_by_themselves()
    {
        var toasts = new List<ToastObject>();
        cToastTypeExpand.MakeToast(eToastType.Center, "ゴールドが足りません", toasts.Add);
        // The pause gives the first toast a head start, so it ends first, while the second one
        // must still be running.
        m_game.Driver.Wait(0.5f);
        cToastTypeExpand.MakeToast(eToastType.Bottom, "雨が降ってきた", toasts.Add);
        m_game.Driver.WaitFor("雨が降ってきた");
        Assert.NotNull(m_game.Driver.Find("ゴールドが足りません"));

        m_game.Driver.WaitUntil(() => toasts[0].IsStopped, "the first toast has ended");
        Assert.False(toasts[1].IsStopped);
        m_game.Driver.WaitUntil(() => toasts[1].IsStopped, "the second toast has ended");
        // A toast reports its end before its object is gone, so one more frame is given for that.
        m_game.Driver.Frames(1);
        Assert.All(toasts, static toast => Assert.False(toast.IsAlive));
    }

    [Fact]
    public void News_of_a_battle_can_be_read_on_a_high_screen()
    {
        const int height = 960;
        // 1280 by 960 is 4:3 instead of the usual 16:9. Clear doesn't restore the size, so the
        // finally block must do it, even after a failed check.
        Screen.Resize(1280, height);
        try
        {
            cToastTypeExpand.MakeToast(eToastType.Bottom, "風が変わった");
            Assert.InRange(Driver.PlaceOf(m_game.Driver.WaitFor("風が変わった")).Y, 0f, height);
        }
        finally { Screen.Resize(1280, 720); }
    }

    [Fact]
    public void News_of_a_battle_stay_readable_when_other_messages_follow()
    {
        Screen.Resize(1280, 960);
        try
        {
            cToastTypeExpand.MakeToast(eToastType.Bottom, "雨：火の攻撃が10%ダウン");
            float weather = Driver.PlaceOf(m_game.Driver.WaitFor("雨：火の攻撃が10%ダウン")).Y;
            cToastTypeExpand.MakeToast(eToastType.Bottom, "ほたるのびんを見つけました");
            float treasure = Driver.PlaceOf(m_game.Driver.WaitFor("ほたるのびんを見つけました")).Y;
            cToastTypeExpand.SayFailure("いまは、スキルを使えません");
            float refusal = Driver.PlaceOf(m_game.Driver.WaitFor("いまは、スキルを使えません")).Y;
            // Each newer message must have a Y that is 52 to 80 smaller than the one before.
            // Heights of 800, 740 and 680 would pass with steps of 60, while two messages in the
            // same place would give 0 and fail.
            Assert.InRange(weather - treasure, 52f, 80f);
            Assert.InRange(treasure - refusal, 52f, 80f);
        }
        finally { Screen.Resize(1280, 720); }
    }

    [Fact]
    public void A_short_message_can_be_shown_again_at_once()
    {
        ToastFastObject toast = null!;
        // The empty text only gets the toast loaded. The callback hands over the object, which is
        // given its messages later through PlayToast.
        cToastTypeExpand.MakeToast(eToastType.Fast, "", made => toast = (ToastFastObject)made);
        m_game.Driver.WaitUntil(() => toast != null, "the toast is loaded");
        toast.Init();
        // The same object serves both messages: after the first it is only inactive and not
        // destroyed, so it can be played again.
        foreach (string text in new[] { "コピーしました", "もう一度コピーしました" })
        {
            toast.PlayToast(text);
            m_game.Driver.WaitFor(text);
            m_game.Driver.WaitUntil(() => !toast.Object.IsActive, "the message is over");
        }
    }

    [Fact]
    public void A_short_message_replaces_the_one_before_whoever_has_shown_that()
    {
        ToastFastObject ownToast = null!;
        cToastTypeExpand.MakeToast(eToastType.Fast, "", made => ownToast = (ToastFastObject)made);
        m_game.Driver.WaitUntil(() => ownToast != null, "the toast of a page is loaded");
        ownToast.Init();
        ownToast.PlayToast("まだ行けないクエストです");
        // SayFailure doesn't use the toast made above, yet it must switch that one off, so the
        // replacement has to work across different owners.
        cToastTypeExpand.SayFailure("装備がありません");
        m_game.Driver.WaitFor("装備がありません");
        Assert.False(ownToast.Object.IsActive);
        // A toast of another type must push the short message away as well.
        cToastTypeExpand.MakeToast(eToastType.Center, "Lv 35");
        m_game.Driver.WaitFor("Lv 35");
        Assert.Null(m_game.Driver.Find("装備がありません"));
    }

    [Fact]
    public void A_short_message_is_gone_when_the_player_goes_on()
    {
        Action[] ways = [() => m_game.Driver.Tap("OK"), () => m_game.Driver.Press(Key.Escape), TapBeside];
        foreach (var close in ways)
        {
            WindowPopupPage.Tell(eMessage.TERM_IS_ALREADY_END, Note("read"));
            m_game.Driver.WaitFor("OK");
            m_game.Driver.Wait(1f);
            cToastTypeExpand.SayFailure("装備がありません");
            m_game.Driver.WaitFor("装備がありません");
            close();
            // Only two frames pass after the input, so that the message doesn't simply reach its
            // own end before the check.
            m_game.Driver.Frames(2);
            Assert.Null(m_game.Driver.Find("装備がありません"));
            m_game.WaitUntilCalm();
        }
    }

    void TapBeside() => m_game.Driver.Tap(new Vector2(40f, 40f));

    /// <summary>
    /// Nothing is logged here; the word is added each time the window calls the returned action, so
    /// a repeated answer shows up twice.
    /// </summary>
    Action Note(string text) => () => m_events.Add(text);
}
