using System.ComponentModel;
using System.Diagnostics;

namespace kvo.engine.system;

/// <summary>
/// The only way to the browser and the mail program. Addresses come from news, messages and templates, so only
/// complete web and mail addresses are opened, and none ever becomes part of a command line.
/// </summary>
public static class AddressOpener
{
    static readonly TimeSpan LongestSearch = TimeSpan.FromSeconds(10);

    /// <summary>Raised for each address that is opened. A game without a window opens nothing.</summary>
    public static event Action<Uri>? Opened;

    /// <summary>Raised when this machine has no program for an address, so that the player can be told.</summary>
    public static event Action? Failed;

    /// <summary>Opens an address. False if it isn't allowed.</summary>
    public static bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || !IsAllowed(uri))
        {
            Log.Warning("An address was not opened: only http, https and mailto are.");
            return false;
        }

        if (GameHost.Current is { Options.IsHeadless: false }) Launch(uri);
        Opened?.Invoke(uri);
        return true;
    }

    static bool IsAllowed(Uri uri) =>
        uri.Scheme == Uri.UriSchemeMailto
            || (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps) && uri.Host.Length > 0;

    static void Launch(Uri uri)
    {
        try
        {
            // Windows finds the program by the kind of address; elsewhere a small helper gets it as its only argument.
            if (OperatingSystem.IsWindows())
                Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            else Watch(Process.Start(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [uri.AbsoluteUri]));
        }
        catch (Exception error) when (error is Win32Exception or InvalidOperationException)
        {
            Log.Error(error, "opening an address");
            Failed?.Invoke();
        }
    }

    /// <summary>
    /// The helper ends with a fault soon if it finds no program. Later faults are those of a browser that it has
    /// opened itself.
    /// </summary>
    static void Watch(Process helper)
    {
        var game = GameThread.Current;
        long begun = Stopwatch.GetTimestamp();
        helper.Exited += (_, _) =>
        {
            if (helper.ExitCode != 0 && Stopwatch.GetElapsedTime(begun) < LongestSearch)
                game.Post(static () => Failed?.Invoke());
            helper.Dispose();
        };
        helper.EnableRaisingEvents = true;
    }
}
