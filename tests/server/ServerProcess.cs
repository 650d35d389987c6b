using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace kvo.server.tests;

/// <summary>A server in its own process, so that it can be killed.</summary>
sealed class ServerProcess : IDisposable
{
    const string FolderVariable = "KVO_TEST_SERVER_FOLDER";

    readonly Process m_process;

    public ServerProcess(string folder)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet")
            start.ArgumentList.Add(typeof(ServerProcess).Assembly.Location);
        start.Environment[FolderVariable] = folder;
        m_process = Process.Start(start)!;
        Address = new Uri(m_process.StandardOutput.ReadLine()
            ?? throw new InvalidOperationException("the server didn't start"));
    }

    public Uri Address { get; }

    public void Kill()
    {
        m_process.Kill();
        m_process.WaitForExit();
    }

    public void Dispose()
    {
        if (!m_process.HasExited) Kill();
        m_process.Dispose();
    }

    /// <summary>
    /// Starts this program once more. With the environment variable it runs a server instead of tests.
    /// </summary>
    [ModuleInitializer]
    internal static void ServeIfAsked()
    {
        if (Environment.GetEnvironmentVariable(FolderVariable) is not { } folder) return;

        using var server = LocalServer.Start(new ServerOptions { MasterData = new SampleData(), DataFolder = folder });
        Console.WriteLine(server.Address);
        Thread.Sleep(TimeSpan.FromMinutes(1));
        Environment.Exit(0);
    }
}
