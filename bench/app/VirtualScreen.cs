using System.Diagnostics;
using kvo.window.devices;

namespace kvo.bench.app;

/// <summary>
/// A screen for windows whose memory is measured. SDL's "offscreen" driver doesn't do for that: nothing waits there for
/// the pictures, and the software renderer keeps up to a gigabyte of those that it hasn't drawn yet.
/// </summary>
sealed class VirtualScreen : IDisposable
{
    readonly Process? m_server;

    public VirtualScreen(int width, int height)
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") != null) return;

        string arguments = $"-displayfd 1 -screen 0 {width}x{height}x24 -nolisten tcp";
        m_server = Process.Start(new ProcessStartInfo("Xvfb", arguments)
        {
            RedirectStandardOutput = true,
        })!;
        NativeEnvironment.Set("DISPLAY", $":{m_server.StandardOutput.ReadLine()}");
    }

    public void Dispose()
    {
        m_server?.Kill();
        m_server?.Dispose();
    }
}
