/*
 * Opens the help windows and turns their pages, with Enter and with a drag. The first journey
 * takes its list from the game's own table, so a new help is covered without a change here. The
 * second also opens a help that doesn't exist.
 */
using System.Numerics;
using kvo.client;
using kvo.client.ui;
using kvo.database;
using kvo.engine.input;
using kvo.engine.scene;

namespace kvo.journeys.ui;

public sealed class HelpJourney
{
    [Fact]
    public void Every_help_window_has_pictures_and_can_be_read_with_Enter()
    {
        using var game = new PlayedGame();
        game.GoHome();
        cHelpWindowDataTable? table = null;
        CanvasManager.Instance.StartRoutine(WindowPageHelp.LoadHelp(loaded => table = loaded));
        game.Driver.WaitUntil(() => table != null, "the table is loaded");
        // The rows with the same helpId are the pages of one window, in the order of the table.
        foreach (var help in table!.table.GroupBy(static row => row.helpId))
        {
            WindowPageHelp.Open(help.Key);
            foreach (var row in help)
            {
                // The first page is there without a key. Three pages take two presses to turn, and
                // the one after the loop closes the window.
                if (row != help.First()) game.Driver.Press(Key.Enter);
                game.Driver.WaitFor($"Picture/View/{row.picture}");
                // Sooner Enter would act on a page that nobody has read.
                game.Driver.Wait(LastClick.DoubleClickSeconds);
                Assert.Empty(game.Driver.FindFaults());
            }
            game.Driver.Press(Key.Enter);
            game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<WindowPageHelp>() == null,
                "Enter has closed the last page");
        }
    }

    [Fact]
    public void A_drag_over_the_text_of_a_help_turns_its_page()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("ユニット");
        game.Driver.Tap("Title/Help");
        var pages = game.Driver.WaitFor<WindowPageHelp>().Object.GetBelow<Carousel>()!;
        // Dragging 400 to the left moves on by one page, from index 0 to 1.
        game.Driver.Drag("List", new Vector2(-400f, 0f));
        Assert.Equal(1, pages.CurrentIndex);
        game.Driver.Press(Key.Escape);

        // The window opens, finds no text, closes by itself and leaves an error message instead of
        // an empty page.
        WindowPageHelp.Open("a text that can't be found, as when its table couldn't be loaded");
        game.Driver.WaitFor<WindowPageHelp>();
        game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<WindowPageHelp>() == null, "it has closed");
        game.Driver.WaitFor(cMessageExpand.GetMessage(eMessage.NETWORK_ERROR_UNKNOWN).title);
    }
}
