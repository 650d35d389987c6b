/*
 * Scrolls the list of a page down with the mouse wheel, changes the tab, and checks that the list
 * is back at its beginning.
 */
using System.Numerics;
using kvo.engine.driver;
using kvo.engine.ui;

namespace kvo.journeys.ui;

public sealed class TabJourneys
{
    /// <param name="way">What the player touches on the way to the page.</param>
    [Theory]
    [InlineData("メニュー アイテム", "All/Window/Shelves", "素材")]
    [InlineData("ストーリー", "Book/Characters", "島の人")]
    public void Another_tab_shows_its_beginning_after_the_player_has_scrolled(string way, string list, string tab)
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.TapThrough(way.Split(' '));
        game.Driver.WaitForTouch(tab);
        var view = game.Driver.WaitFor(list).Get<ScrollView>()!;
        game.Driver.Host.Pointers.Queue.TurnWheel(Driver.PlaceOf(view.Object), new Vector2(0f, -20f));
        game.Driver.Wait(1f);
        // The position is 1 at the beginning and falls towards 0 at the end. This check proves
        // that the wheel has moved the list by at least half; without it, a list that never
        // scrolled would pass the last check.
        Assert.InRange(view.VerticalPosition, 0f, 0.5f);
        game.TapThrough(tab);
        game.Driver.Wait(1f);
        Assert.Equal(1f, view.VerticalPosition, 0.01f);
    }
}
