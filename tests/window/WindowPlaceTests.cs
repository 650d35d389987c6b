/*
 * Checks where WindowPlace.Fit puts a window whose remembered place may no longer suit the
 * screens.
 */
using Microsoft.Xna.Framework;

namespace kvo.window.tests;

public class WindowPlaceTests
{
    /// <summary>
    /// Two screens side by side, both starting 40 below the top.
    /// </summary>
    static readonly Rectangle[] Screens = [new(0, 40, 1366, 688), new(1366, 40, 1920, 1000)];

    /// <summary>
    /// A height of 720 shrinks to 688 and the width with it, to 1223. Beyond the edge, x becomes
    /// 3286 - 1280 = 2006. The middle of the first screen gives (1366 - 640) / 2 = 363.
    /// </summary>
    [Theory]
    [InlineData("stays where it was", 1500, 100, 1280, 720, 1500, 100, 1280, 720)]
    [InlineData("gets smaller in its shape", 10, 50, 1280, 720, 10, 40, 1223, 688)]
    [InlineData("comes back from beyond the edge", 3000, 900, 1280, 720, 2006, 320, 1280, 720)]
    [InlineData("whose screen is gone, stands in the middle of the first", 5000, 100, 640, 360, 363, 204, 640, 360)]
    [InlineData("that never stood anywhere, too", int.MinValue, int.MinValue, 640, 360, 363, 204, 640, 360)]
    public void A_window_fits_its_screen(string _, int x, int y, int width, int height, int shownX, int shownY,
        int shownWidth, int shownHeight) =>
        Assert.Equal(new Rectangle(shownX, shownY, shownWidth, shownHeight),
            WindowPlace.Fit(new Rectangle(x, y, width, height), Screens));
}
