/*
 * Maps request paths to files below one root folder and sends them. Handle looks up the file
 * first, so a request for a missing one uses up no simulated fault. Then a fault, the news with
 * its computed dates, or the plain file is sent. FindVersion reads the same folder to tell which
 * bundle version is the newest. Without a folder, every path gives 404 and the version is empty.
 */
using System.Text.RegularExpressions;
using Microsoft.AspNetCore.Http;

namespace kvo.server.hosting;

/// <summary>
/// Serves the files of the content builder, with the same paths as in its folder:
/// "assetbundles/ver_{version}/{platform}/ablist.json", the bundles beside it, the news and their pictures.
/// </summary>
sealed partial class ContentHost(string? folder, World world, FaultSwitches faults)
{
    /// <summary>
    /// The separator at the end matters for the prefix test in Find: without it, a root "/content"
    /// would also match "/content-old/a.json".
    /// </summary>
    readonly string? m_root = folder is null ? null : Path.GetFullPath(folder) + Path.DirectorySeparatorChar;

    /// <summary>The version with the most recent folder; empty if there is no content.</summary>
    public string FindVersion()
    {
        string bundles = Path.Combine(m_root ?? "", "assetbundles");
        if (m_root is null || !Directory.Exists(bundles)) return "";

        // Versions are compared as numbers, so ver_10 beats ver_9. Folders that don't fit the
        // pattern give an empty group and are dropped.
        return Directory.GetDirectories(bundles, "ver_*")
            .Select(path => VersionFolder().Match(Path.GetFileName(path)).Groups[1].Value)
            .Where(version => version != "").MaxBy(int.Parse) ?? "";
    }

    public async Task Handle(HttpContext http, string path)
    {
        if (Find(path) is not { } file || http.Request.Method is not ("GET" or "HEAD"))
            http.Response.StatusCode = StatusCodes.Status404NotFound;
        else if (faults.TakeForFile(path) is { } fault) await Simulate(http, file, fault);
        else if (path == NewsDates.Path) await SendNews(http, file);
        else await Send(http, file);
    }

    /// <summary>
    /// The dates depend on the present time, so the news is filled in anew for each request.
    /// </summary>
    async Task SendNews(HttpContext http, string file)
    {
        http.Response.ContentType = "application/json";
        await http.Response.Body.WriteAsync(
            NewsDates.Fill(await File.ReadAllBytesAsync(file), world.Now, world.Beginning));
    }

    static async Task Send(HttpContext http, string file)
    {
        http.Response.ContentType = Path.GetExtension(file) switch
        {
            ".json" => "application/json",
            // These files may be opened in the player's browser.
            ".html" => "text/html; charset=utf-8",
            ".png" => "image/png",
            _ => "application/octet-stream",
        };
        // HEAD gets the length as well, but no body.
        http.Response.ContentLength = new FileInfo(file).Length;
        if (http.Request.Method == "GET") await http.Response.SendFileAsync(file);
    }

    static async Task Simulate(HttpContext http, string file, Fault fault)
    {
        switch (fault.Kind)
        {
            // Reading a file changes nothing, so both kinds look the same here.
            case FaultKind.NoAnswer or FaultKind.LostReply:
                await http.KeepSilent();
                break;
            case FaultKind.SlowAnswer:
                await Task.Delay(fault.Delay, http.RequestAborted);
                await Send(http, file);
                break;
            case FaultKind.HalfReply:
                // The full length is announced but only half is sent: of 1001 bytes, 500 arrive
                // before the connection breaks.
                http.Response.ContentLength = new FileInfo(file).Length;
                await http.Response.SendFileAsync(file, 0, http.Response.ContentLength / 2);
                http.Abort();
                break;
            case FaultKind.Nonsense:
                await http.Response.WriteAsync("<html>");
                break;
            case FaultKind.Refused:
                http.Response.StatusCode = fault.Status;
                break;
            default:
                http.Abort();
                break;
        }
    }

    /// <summary>Finds a file by its path, but never one outside of the folder, whatever the path contains.</summary>
    string? Find(string path)
    {
        // GetFullPath throws on a null character, so such a path is treated as not found.
        if (m_root is null || path.Contains('\0')) return null;

        // The path is resolved before it is compared: "../x" then lies outside the root and fails
        // the prefix test, as does an absolute path elsewhere.
        string file = Path.GetFullPath(Path.Combine(m_root, path));
        return file.StartsWith(m_root, StringComparison.Ordinal) && File.Exists(file) ? file : null;
    }

    /// <summary>
    /// Nine digits at most stay below the largest int, so int.Parse in FindVersion can't overflow.
    /// </summary>
    [GeneratedRegex(@"^ver_(\d{1,9})$")]
    private static partial Regex VersionFolder();
}
