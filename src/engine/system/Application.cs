using System.Reflection;
using System.Runtime.InteropServices;

namespace kvo.engine.system;

/// <summary>The program and the machine that it runs on.</summary>
public static class Application
{
    public const string ProductName = "Kvo";

    public static string Version { get; } =
        (Assembly.GetEntryAssembly() ?? typeof(Application).Assembly).GetName().Version?.ToString(3) ?? "1.0.0";

    /// <summary>The kind of machine. Its name isn't used, because it is private.</summary>
    public static string DeviceName => $"PC {RuntimeInformation.OSArchitecture}";

    /// <summary>
    /// The player's folder on this machine, which may not exist yet. The setting KVO_DATA names another one.
    /// </summary>
    public static string DataFolder =>
        Environment.GetEnvironmentVariable("KVO_DATA") is { Length: > 0 } folder
            ? Path.GetFullPath(folder)
            : Path.Combine(Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
                ProductName);

    /// <summary>Ends the program after the present frame.</summary>
    public static void Quit() => GameHost.Current?.Quit();
}
