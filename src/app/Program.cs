using System.Runtime.InteropServices;
using System.Text;
using kvo.app;
using kvo.app.workshop;
using kvo.app.workshop.maps;
using kvo.client.net;
using kvo.engine.loop;
using kvo.engine.system;
using kvo.window;

// By default, consoles of Windows can only show the characters of one language.
if (OperatingSystem.IsWindows()) Console.OutputEncoding = Encoding.UTF8;

if (args is [ContentMaker.Order, .. var order]) return ContentMaker.BuildForGame(order);
if (args is ["--play", var picture, .. var steps]) return Play.Take(picture, steps);

Log.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
if (args is ["--shot", var name, var file]) return Shot.Take(name, file);
if (args is ["--map", var map]) return MapDesk.Run(map);

bool showsLog = args.Contains("--log");
args = [.. args.Where(static word => word != "--log")];
Uri? server = null;
if (args is not []
    && !(args is ["--server", var address] && Uri.TryCreate(address.TrimEnd('/') + "/", UriKind.Absolute, out server)
        && server.Scheme is "http" or "https"))
{
    Console.Error.WriteLine(
        "Either --shot NAME FILE.png, or --play FILE.png TAP TAP ..., or --map NAME, "
        + "or any of --server ADDRESS (such as http://127.0.0.1:4000) and --log");
    return 2;
}

var guest = server == null ? null : new GuestFolder(Application.DataFolder, server);
using var game = new LocalGame(new HostOptions { IsHeadless = false, DataFolder = OwnFolder(guest) }, server,
    hasTutorial: true);
FirstStart.Wait(game, Begin);
// A program that is ended from outside closes as properly as with the window's close button.
using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
using var terminalClosed = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close);
using var window = new DesktopWindow(game.Host, "Kvo");
window.Run();
// If the content is still being built, nobody has to wait for it.
if (!game.IsReady) Environment.Exit(0);
return Environment.ExitCode;

// Other users of this machine can't read the player's login.
static string OwnFolder(GuestFolder? guest)
{
    string folder = guest?.FullName ?? Application.DataFolder;
    try
    {
        Directory.CreateDirectory(folder);
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }
    catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
    {
        // Everything that needs the folder will fail as well, and the window will show why.
        Console.Error.WriteLine(failure.Message);
    }
    return folder;
}

void Begin()
{
    // If this fails, for example because the disk is full, the game must not begin: it would store new saves, and the
    // old ones would never be taken over.
    guest?.TakeOverSaves();
    game.Begin();
    guest?.AwaitLogin();
    if (showsLog) LogPresenter.Show();
}

void Close(PosixSignalContext signal)
{
    signal.Cancel = true;
    game.Host.Quit();
}
