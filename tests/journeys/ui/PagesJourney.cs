/*
 * Drives popups through the page manager of a running game and checks their order, visibility,
 * dimmed panels, input and behaviour after errors. Create makes a popup that isn't open yet and
 * listens to six moments of its life, so m_events fills with entries such as "below shown", which
 * many tests compare with the expected ones. Pages take several frames to open and close, so
 * WaitUntilCalm separates the steps; where it is left out between two calls, the test is about
 * what happens when they overlap.
 */
using System.Collections;
using System.Numerics;
using ExpandComponent;
using kvo.client.ui;
using kvo.engine.input;
using kvo.engine.loop;
using kvo.engine.routines;
using kvo.engine.scene;

namespace kvo.journeys.ui;

public sealed class PagesJourney : IClassFixture<RunningTitle>
{
    readonly RunningTitle m_game;
    /// <summary>
    /// xUnit makes a new instance for each test case, so this log starts empty although the game is
    /// shared.
    /// </summary>
    readonly List<string> m_events = [];

    public PagesJourney(RunningTitle game)
    {
        m_game = game;
        // The game outlives a test, so pages, a changed clock scale and the permission for errors
        // have to be reset here.
        game.Clear();
    }

    static WindowPageManager Pages => WindowPageManager.Instance;

    [Theory, InlineData(1f), InlineData(0f)]
    public void A_page_is_hidden_behind_a_newer_one_until_that_closes(float timeScale)
    {
        // The same events must come at scale 0 as at 1, so the moves of a page can't depend on
        // scaled time alone. Clear sets the scale back to 1 before the next test.
        Clock.Scale = timeScale;
        var below = Create("below");
        below.OpenAsDialog();
        m_game.WaitUntilCalm();
        var above = Create("above");
        // This is what sends the lower page away before the upper one is shown.
        above.SetHideBehind(true);
        above.OpenAsDialog();
        m_game.WaitUntilCalm();
        above.Close();
        m_game.WaitUntilCalm();

        Assert.False(above.IsAlive);
        // At the end the lower page gets only "shown" again, without "opens" and "open", because
        // it was hidden and not closed.
        Assert.Equal(
        [
            "below shown", "below opens", "below open",
            "below away", "above shown", "above opens", "above open",
            "above away", "above closes", "above closed", "below shown",
        ], m_events);
    }

    /// <summary>The answer to a question may close the window behind it.</summary>
    [Fact]
    public void The_dimmed_panel_fades_away_when_a_window_closes_together_with_the_question_above_it()
    {
        var window = Create("window");
        window.OpenAsDialog();
        m_game.WaitUntilCalm();
        var question = Create("question");
        question.OpenAsDialog();
        m_game.WaitUntilCalm();
        // Both are closed without a frame in between, so that their panels have to be dealt with
        // in the same step.
        window.Close();
        question.Close();
        // The manager is called directly instead of waiting, because the panel must be looked at
        // while it still fades. After WaitUntilCalm the fading would be over.
        Pages.Action();
        Assert.True(Pages.GetPanelBack(question)!.IsPlaying);
        m_game.WaitUntilCalm();
    }

    [Fact]
    public void Two_pages_opened_in_the_same_step_open_one_after_the_other()
    {
        var first = Create("first");
        var second = Create("second");
        first.OpenAsDialog();
        second.OpenAsDialog();
        m_game.WaitUntilCalm();

        // Levels count from 0. The second dialog gets level 1 although the first one hasn't opened
        // yet when it is requested.
        Assert.Equal((0, 1), (first.PageData!.Hierarchy, second.PageData!.Hierarchy));
        // The first page goes away while it is still opening, yet its "open" is reported before
        // the second page is shown.
        Assert.Equal(["first shown", "first opens", "first away", "first open", "second shown", "second opens",
            "second open"], m_events);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_page_that_is_closed_before_it_has_opened_never_appears(bool withItsLevel)
    {
        // Waiting 0 to 8 frames catches the three pages at different stages of opening. At each of
        // them closing must destroy all three and leave no cover behind.
        for (int frames = 0; frames <= 8; frames++)
        {
            WindowPopupPage[] pages = [Create("first"), Create("second"), Create("third")];
            foreach (var page in pages) page.OpenAsDialog();
            m_game.Driver.Frames(frames);
            // Only level 0 is named here, but the pages stacked above it must go with it.
            if (withItsLevel) Pages.ClosePage(hierarchy: 0);
            else foreach (var page in pages) page.Close();
            m_game.WaitUntilCalm();

            Assert.All(pages, static page => Assert.False(page.IsAlive));
            Assert.False(CanvasCoverManager.Instance.IsAnyCoverCalled);
        }
    }

    [Fact]
    public void A_page_that_disappears_while_it_opens_is_never_open()
    {
        var page = Create("page");
        page.OpenAsDialog();
        // Waits just for the start of the opening, so that the destruction falls between "opens"
        // and "open".
        m_game.Driver.WaitUntil(() => m_events.Contains("page opens"), "the page opens");
        // Destroying the object bypasses Close, as happens when something else removes the page.
        page.Object.Destroy();
        m_game.WaitUntilCalm();
        Assert.DoesNotContain("page open", m_events);
    }

    [Fact]
    public void Two_quick_taps_answer_a_question_once()
    {
        var question = Create("question");
        int answers = 0;
        question.OnDecideAction = () => answers++;
        question.OpenAsDialog();
        m_game.WaitUntilCalm();
        // The three handlers run without a frame between them, so the first answer itself must
        // shut out the second one and the cancel; the closing of the page would come too late for
        // that.
        question.OnDecideButton();
        question.OnDecideButton();
        question.OnCancelButton();
        m_game.WaitUntilCalm();

        Assert.Equal(1, answers);
    }

    [Fact]
    public void Opening_a_page_at_a_lower_level_closes_those_above_first()
    {
        Create("first").OpenAsDialog();
        Create("second").OpenAsDialog();
        m_game.WaitUntilCalm();
        // Drops the events of the two openings, so the checks below see only what the new page
        // causes.
        m_events.Clear();
        Pages.OpenPage(Create("base"), 0, WindowPageManager.Adjunct.None, WindowPageController.ParentType.Main,
            immediately: false);
        m_game.WaitUntilCalm();

        // The last three entries belong to the new page, so the closings found below must have
        // been logged before it was shown.
        Assert.Equal(["base shown", "base opens", "base open"], m_events[^3..]);
        Assert.Contains("first closed", m_events);
        Assert.Contains("second closed", m_events);
    }

    [Fact]
    public void Of_two_pages_opened_at_one_level_in_the_same_step_only_the_later_one_appears()
    {
        WindowPopupPage first = Create("first"), second = Create("second");
        // Both requests for level 0 arrive before the manager has had a frame to act. The second
        // one displaces the first, which is destroyed without ever being shown.
        foreach (var page in (WindowPopupPage[])[first, second])
            Pages.OpenPage(page, 0, WindowPageManager.Adjunct.None, WindowPageController.ParentType.Main,
                immediately: false);
        m_game.WaitUntilCalm();

        Assert.Equal((false, true), (first.IsAlive, second.IsAlive));
        Assert.DoesNotContain("first shown", m_events);
    }

    /// <param name="isTabLate">Whether the page of the tab arrives only when the first dialog is open.</param>
    [Theory, InlineData(false), InlineData(true)]
    public void Only_the_upper_one_of_two_dialogs_has_a_dimmed_panel(bool isTabLate)
    {
        var (below, above) = (Create("below"), Create("above"));
        below.OpenAsDialog();
        m_game.WaitUntilCalm();
        // A page of a tab that arrives between the two dialogs must not keep the dimmed panel from
        // passing to the upper one.
        if (isTabLate) OpenTab();
        above.OpenAsDialog();
        m_game.WaitUntilCalm();
        Assert.Equal((false, true), (IsDimmed(below), IsDimmed(above)));

        // This closes the upper dialog, after which the lower one must have its panel back.
        TapBesideDialogs();
        m_game.WaitUntilCalm();
        Assert.True(IsDimmed(below));

        // A page whose panel is switched off still has to have one, or this would throw. What
        // differs is whether the panel's object is effective.
        static bool IsDimmed(WindowPage page) => Pages.GetPanelBack(page)!.Object.IsEffective;
    }

    [Fact]
    public void A_dialog_gets_its_dimmed_panel_back_also_from_one_that_closes_behind_a_third_page()
    {
        WindowPopupPage below = Create("below"), middle = Create("middle"), above = Create("above");
        below.OpenAsDialog();
        middle.OpenAsDialog();
        Pages.OpenPage(above, WindowPageController.ParentType.Main);
        m_game.WaitUntilCalm();
        // The middle dialog closes first, while the third page is still in front of it. The panel
        // must reach the lowest dialog even though its previous holder closed in the background.
        foreach (var page in (WindowPage[])[middle, above])
        {
            page.Close();
            m_game.WaitUntilCalm();
        }
        Assert.True(Pages.GetPanelBack(below)!.Object.IsEffective);
    }

    /// <summary>
    /// The back key goes to the newest page. If an older one hid it, the player would see nothing happen.
    /// </summary>
    [Theory]
    [InlineData(WindowPageController.ParentType.Main, 0), InlineData(WindowPageController.ParentType.Main, 60)]
    [InlineData(null, 0), InlineData(null, 60)]
    public void A_new_page_lies_in_front_of_those_of_a_higher_layer(WindowPageController.ParentType? layer, int frames)
    {
        var below = Create("below");
        below.SetCanvasOrder(CanvasOrder.TopPopup);
        below.OpenAsTopDialog();
        // With 0 frames the second page is requested while the first is only beginning to open,
        // with 60 after the first has had time to appear.
        m_game.Driver.Frames(frames);
        var above = Create("above");
        above.OpenAsDialog(layer);
        m_game.WaitUntilCalm();
        m_game.Driver.Wait(0.5f);
        // Both popups have an OK button, and the tap reaches the one in front. That only the newer
        // page is closed afterwards proves that it lies there.
        m_game.Driver.Tap("OK");
        m_game.WaitUntilCalm();

        Assert.Equal((true, false), (below.IsAlive, above.IsAlive));
    }

    [Fact]
    public void The_back_key_closes_a_dialog_before_the_page_of_a_tab_that_came_later()
    {
        var dialog = Create("dialog");
        dialog.OpenAsDialog();
        m_game.WaitUntilCalm();
        var tab = OpenTab();
        // The page of the tab is newer and has the higher level 10, but the key must still choose
        // the dialog.
        m_game.Driver.Press(Key.Escape);
        m_game.WaitUntilCalm();

        Assert.Equal((false, true), (dialog.IsAlive, tab.IsAlive));
    }

    [Fact]
    public void Two_quick_taps_open_a_page_once()
    {
        // At the second call the popup of the first one may still be loading, so a pending request
        // must count as an existing page too.
        for (int i = 0; i < 2; i++)
            WindowPopupPage.OpenIfNoExists("", "", WindowPopupPage.Layout.Ok, static popup => popup.OpenAsDialog());
        m_game.Driver.WaitFor<WindowPopupPage>();
        m_game.WaitUntilCalm();
        Assert.Single(SceneObject.FindAllAnywhere<WindowPopupPage>());
    }

    [Fact]
    public void Two_clicks_on_a_button_open_its_page_once_however_long_that_loads()
    {
        var button = new SceneObject("button").Add<ExpandButton>();
        button.Click.Add(static () =>
            Pages.OpenDialog<cPopupInputDeckName>("UI/DeckView/DeckView_InputDeckName.prefab"));
        m_game.ExpectTrouble(); // clicks in the same frame are noted
        // The second round shows that the button works again after its page has closed, so the
        // extra clicks aren't ignored by blocking it for good.
        for (int i = 0; i < 2; i++)
        {
            button.OnPointerClick(new PointerEvent(0));
            button.OnPointerClick(new PointerEvent(0));
            m_game.Driver.WaitFor<cPopupInputDeckName>();
            m_game.WaitUntilCalm();
            // Assert.Single returns the page it has found, so this line checks the number and
            // closes the page.
            Assert.Single(SceneObject.FindAllAnywhere<cPopupInputDeckName>()).Close();
            m_game.WaitUntilCalm();
        }
        // The button is no page, so closing all pages in Clear wouldn't remove it.
        button.Object.Destroy();
    }

    [Fact]
    public void The_page_below_can_not_be_left_while_another_one_loads()
    {
        var below = Create("below");
        below.OpenAsDialog();
        m_game.WaitUntilCalm();
        Pages.OpenDialog<cPopupInputDeckName>("UI/DeckView/DeckView_InputDeckName.prefab");
        // No frame passes after the request, so the new page is still on its way. Neither the back
        // key nor a touch on OK may reach the page below in the meantime.
        InputManager.Instance.PublicBackKeyPush();
        Assert.False(m_game.Driver.CanTouch("OK"));
        m_game.Driver.WaitFor<cPopupInputDeckName>();
        m_game.WaitUntilCalm();
        Assert.True(below.IsAlive);
    }

    /// <summary>A finger on a button counts at its 16th report and then at every second one.</summary>
    [Fact]
    public void A_held_button_counts_on_the_page_in_front()
    {
        var page = Create("count");
        var counts = new List<int>();
        page.SettingOperationCountFunction(0, 0, 9, count =>
        {
            counts.Add(count);
            return count;
        });
        page.OpenAsDialog();
        m_game.WaitUntilCalm();
        InputManager.Instance.PointerDown("Plus");
        // Twenty reports count at the 16th, 18th and 20th, which gives 1, 2 and 3. Max then jumps
        // to the limit 9, and Minus takes one off to give 8.
        for (int i = 0; i < 20; i++) InputManager.Instance.PointerPushing("Plus");
        page.OnButton("Max");
        page.OnButton("Minus");

        Assert.Equal([1, 2, 3, 9, 8], counts);
    }

    [Fact]
    public void A_page_opens_within_three_frames_once_its_template_is_loaded()
    {
        // This popup is never opened. It only gets the template loaded, so that the frames
        // measured below contain no loading.
        m_game.CreatePopup();
        long begin = Clock.Frame;
        WindowPopupPage? page = null;
        WindowPopupPage.Open("", "", WindowPopupPage.Layout.Ok, popup =>
        {
            page = popup;
            popup.OpenAsDialog();
        });
        m_game.Driver.WaitUntil(() => page is { Object.IsEffective: true }, "the popup shows");

        Assert.InRange(Clock.Frame - begin, 0, 3);
    }

    /// <summary>An error of one page must not block the player's input for good.</summary>
    [Theory, InlineData("shown"), InlineData("opens"), InlineData("open"), InlineData("away"), InlineData("closes"),
        InlineData("closed")]
    public void An_error_while_a_page_moves_does_not_block_input(string moment)
    {
        m_game.ExpectTrouble();
        var page = Create("broken");
        Listen(page, moment, static () => throw new InvalidOperationException("broken on purpose"));
        // This listener is added after the one that throws, so its entry shows that the error
        // didn't stop the rest of the listeners.
        Listen(page, moment, () => m_events.Add("the next listener"));
        page.OpenAsDialog();
        m_game.WaitUntilCalm();
        Create("above").OpenAsDialog();
        m_game.WaitUntilCalm();
        // The first tap closes the page above and the second one the broken page, so its closing
        // moments are reached as well.
        for (int i = 0; i < 2; i++)
        {
            TapBesideDialogs();
            m_game.WaitUntilCalm();
        }

        Assert.False(page.IsAlive);
        Assert.False(CanvasCoverManager.Instance.IsAnyCoverCalled);
        Assert.Contains("the next listener", m_events);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_waits_for_a_page_goes_on_when_an_error_prevents_it(bool isOpenAlready)
    {
        m_game.ExpectTrouble();
        WindowPopupPage? page = null;
        int dropped = 0;
        Pages.OpenDialog<WindowPopupPage>("UI/Common/Common_BasePopup.prefab", popup =>
        {
            page = popup;
            // The error comes either before the page has been asked to open or after it. Both
            // times the page must be destroyed, its covers released and the waiting caller told
            // exactly once through "dropped".
            if (isOpenAlready) popup.OpenAsDialog();
            throw new InvalidOperationException("broken on purpose");
        }, dropped: () => dropped++);
        m_game.Driver.WaitUntil(() => page is { IsAlive: false }, "the half page is gone");
        m_game.WaitUntilCalm();

        Assert.Equal(1, dropped);
        Assert.False(CanvasCoverManager.Instance.IsAnyCoverCalled);
    }

    [Fact]
    public void Starting_a_routine_on_a_page_that_is_not_open_yet_gives_a_helpful_error()
    {
        var page = Create("early");
        // The error must name AddStartOpenFunction, because a routine can be started from there,
        // as the second half of the test shows.
        var fault = Assert.Throws<InvalidOperationException>(() => page.StartRoutine(Nothing()));
        Assert.Contains(nameof(page.AddStartOpenFunction), fault.Message);

        Routine? routine = null;
        page.AddStartOpenFunction(() => routine = page.StartRoutine(Nothing()));
        page.OpenAsDialog();
        m_game.WaitUntilCalm();
        Assert.True(routine!.IsDone);

        static IEnumerator Nothing()
        {
            yield return null;
        }
    }

    /// <summary>
    /// Opens a page at level 10 under the parent State instead of as a dialog, and returns it when
    /// it no longer moves.
    /// </summary>
    WindowPopupPage OpenTab()
    {
        var tab = Create("tab");
        Pages.OpenPage(tab, hierarchy: 10, WindowPageManager.Adjunct.None, WindowPageController.ParentType.State,
            immediately: false);
        m_game.WaitUntilCalm();
        return tab;
    }

    /// <summary>Right after a dialog has opened, such a touch counts as the second half of a double click.</summary>
    void TapBesideDialogs()
    {
        m_game.Driver.Wait(0.5f);
        m_game.Driver.Tap(new Vector2(40f, 40f));
    }

    /// <summary>
    /// The listeners are added before the page is opened, so that its first "shown" is logged too.
    /// Each entry is the name and the moment, for example "first opens".
    /// </summary>
    WindowPopupPage Create(string name)
    {
        var made = m_game.CreatePopup(name);
        foreach (var moment in (string[])["opens", "open", "closes", "closed", "shown", "away"])
            Listen(made, moment, () => m_events.Add($"{name} {moment}"));
        return made;
    }

    static void Listen(WindowPage page, string moment, Action listener)
    {
        // "away" has no arm of its own: whatever isn't listed here ends up at
        // AddOnDisableFunction, so a new moment needs its own arm.
        Action<Action> add = moment switch
        {
            "opens" => page.AddStartOpenFunction,
            "open" => page.AddFinishOpenFunction,
            "closes" => page.AddStartCloseFunction,
            "closed" => page.AddFinishCloseFunction,
            "shown" => page.AddOnEnableFunction,
            _ => page.AddOnDisableFunction,
        };
        add(listener);
    }
}
