/*
 * Opens and closes popups in bulk and compares the numbers of scene objects and running routines
 * before and after. Weak references then tell whether the collector could reclaim the pages. The
 * objects are counted by walking down from the roots of each scene.
 */
using kvo.engine.loop;
using kvo.engine.scene;

namespace kvo.journeys.ui;

public sealed class ManyPagesJourney(RunningTitle game) : IClassFixture<RunningTitle>
{
    /// <summary>
    /// If a subscription, a picture or a list still referred to a page, the page couldn't be collected.
    /// </summary>
    [Fact]
    public void A_thousand_opened_pages_leave_no_memory_behind()
    {
        game.Clear();
        // Whatever the first few openings create and keep belongs to the baseline, so it isn't
        // taken for a leak later.
        OpenAndClose(5);
        int objects = CountObjects();
        int routines = GameHost.Running.Routines.Count;
        var pages = OpenAndClose(1000);
        game.Driver.Frames(2);
        GC.Collect();

        Assert.Equal(objects, CountObjects());
        Assert.Equal(routines, GameHost.Running.Routines.Count);
        Assert.InRange(pages.Count(static page => page.IsAlive), 0, 1);
    }

    List<WeakReference> OpenAndClose(int count)
    {
        var pages = new List<WeakReference>();
        for (int i = 0; i < count; i++)
        {
            var page = game.CreatePopup();
            page.OpenAsDialog();
            game.WaitUntilCalm();
            page.Close();
            game.WaitUntilCalm();
            // A strong reference in this list would itself keep the page alive.
            pages.Add(new WeakReference(page));
        }
        return pages;
    }

    static int CountObjects() => GameHost.Running.Scenes.All.Sum(static scene => scene.Roots.Sum(Count));

    static int Count(SceneObject tree) => 1 + tree.Children.Sum(Count);
}
