using System.ComponentModel;
using System.Diagnostics;

namespace kvo.engine.system;

/// <summary>
/// The one way out to the browser and the mail program. Addresses come from news, messages and templates, so only
/// absolute web and mail addresses pass, and none ever becomes part of a command line.
/// </summary>
public static class AddressOpener
{
    /// <summary>Tells of each address that passed. A game without window opens nothing.</summary>
    public static event Action<Uri>? Opened;

    /// <summary>Opens an address; false for one that isn't opened.</summary>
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
        // Windows finds the program by the kind of address; elsewhere a small helper gets it as its only argument.
        var start = OperatingSystem.IsWindows()
            ? new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true }
            : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [uri.AbsoluteUri]);
        try { Process.Start(start)?.Dispose(); }
        catch (Exception error)
            when (error is Win32Exception or InvalidOperationException) { Log.Error(error, "opening an address"); }
    }
}
