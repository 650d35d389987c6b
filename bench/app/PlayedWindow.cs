/*
 * Starts a local game in a temporary folder, waits for its first start and hands the caller a
 * PlayedGame inside a desktop window. The screen comes first, because it may set the display that
 * the window needs.
 */
using kvo.app;
using kvo.app.workshop;
using kvo.window;

namespace kvo.bench.app;

/// <summary>The whole game with a new player, in a window and in real time.</summary>
static class PlayedWindow
{
    public static void Run(int width, int height, Action<PlayedGame> play)
    {
        using var screen = new VirtualScreen(width, height);
        string folder = Directory.CreateTempSubdirectory("kvo").FullName;
        using (var game = new LocalGame(new HostOptions { IsHeadless = false, DataFolder = folder }))
        {
            FirstStart.Wait(game, game.Begin);
            using var window = new DesktopWindow(game.Host, "Kvo", width, height);
            window.Run(driver => play(new PlayedGame(game, driver)));
        }
        // The inner block has disposed of the window and the game by now, so the folder is deleted
        // only after them.
        Directory.Delete(folder, recursive: true);
    }
}
