using System.ComponentModel;
using System.Diagnostics;

namespace kvo.engine.system;

/// <summary>
/// The only way to the browser and the mail program. Addresses come from news, messages and templates, so only
/// complete web and mail addresses are opened, and none ever becomes part of a command line.
/// </summary>
public static class AddressOpener
{
    /// <summary>Raised for each address that is opened. A game without a window opens nothing.</summary>
    public static event Action<Uri>? Opened;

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
        // Windows finds the program by the kind of address; elsewhere a small helper gets it as its only argument.
        var start = OperatingSystem.IsWindows()
            ? new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true }
            : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [uri.AbsoluteUri]);
        try { Process.Start(start)?.Dispose(); }
        catch (Exception error)
            when (error is Win32Exception or InvalidOperationException) { Log.Error(error, "opening an address"); }
    }
}
