using System.ComponentModel;
using System.Diagnostics;
using kvo.app.workshop;
using kvo.content.builder;
using kvo.engine.loop;

namespace kvo.app;

/// <summary>
/// Builds the game's content in a process of its own. Drawing thousands of pictures needs gigabytes for a short time,
/// and the game's process would keep hundreds of megabytes of them until it ends.
/// </summary>
static class ContentMaker
{
    /// <summary>The argument with which the program only builds content.</summary>
    public const string Order = "--make-content";

    const string Damaged = "damaged";

    static BuildFolders Folders => new(SourceFolder.Content, SourceFolder.BuiltContent, BuildFolders.UsualCache);

    /// <summary>Builds what has changed since the last time.</summary>
    /// <param name="progress">Called with the finished part of the work, on any thread.</param>
    /// <param name="isDamaged">Whether a damaged file was found, so that all files have to be checked.</param>
    public static void Run(Action<float>? progress = null, bool isDamaged = false)
    {
        // Master data is encrypted with a key from the settings.
        Settings.Apply();
        if (!isDamaged && ContentBuild.IsUpToDate(Folders)) return;

        // If the other process fails, the build is repeated here. This throws the error, and the player can be told.
        if (!RunApart(progress, isDamaged)) Log.Info(ContentBuild.Run(Folders, progress, isDamaged));
    }

    /// <summary>Builds the content in the process that <see cref="Run"/> has started.</summary>
    public static int BuildForGame(string[] words)
    {
        // The input ends when the game ends. Then nobody needs the result.
        Task.Run(static () =>
        {
            Console.In.Read();
            Environment.Exit(1);
        });
        Settings.Apply();
        try { ContentBuild.Run(Folders, ReportProgress, words.Contains(Damaged)); }
        catch (Exception) { return 1; }
        return 0;

        static void ReportProgress(float share) => Console.WriteLine(share.ToString());
    }

    static bool RunApart(Action<float>? progress, bool isDamaged)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Kvo");
        string running = Environment.ProcessPath!;
        bool isHosted = Path.GetFileNameWithoutExtension(running) == "dotnet";
        string[] words = [.. isHosted ? [program + ".dll"] : Array.Empty<string>(), Order, isDamaged ? Damaged : ""];
        try
        {
            using var process = Process.Start(
                new ProcessStartInfo(isHosted ? running : program + (OperatingSystem.IsWindows() ? ".exe" : ""), words)
                {
                    RedirectStandardInput = true,
                    RedirectStandardOutput = true,
                    CreateNoWindow = true,
                })!;
            while (process.StandardOutput.ReadLine() is { } line)
                progress?.Invoke(float.Parse(line));
            process.WaitForExit();
            return process.ExitCode == 0;
        }
        catch (Win32Exception failure)
        {
            Log.Warning($"The content is built in the game's own process: {failure.Message}");
            return false;
        }
    }
}
