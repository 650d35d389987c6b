using System.Runtime.InteropServices;
using kvo.app;
using kvo.app.workshop;
using kvo.engine.loop;
using kvo.engine.system;
using kvo.window;

Log.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
if (args is ["--shot", var name, var file]) return Shot.Take(name, file);

using var game = new LocalGame(new HostOptions { IsHeadless = false, DataFolder = Application.DataFolder });
int code = 0;
game.Host.Thread.Post(Begin);
// Whoever ends the program from outside gets the same orderly end as the window's close button.
using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
using var window = new DesktopWindow(game.Host, "Kvo");
window.Run();
return code;

void Begin()
{
    try { game.Begin(); }
    catch (Exception failure)
    {
        Console.Error.WriteLine($"The game can't start. {failure.Message}");
        code = 1;
        game.Host.Quit();
    }
}

void Close(PosixSignalContext signal)
{
    signal.Cancel = true;
    game.Host.Quit();
}
