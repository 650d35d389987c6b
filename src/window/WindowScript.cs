using System.Runtime.ExceptionServices;
using kvo.engine.driver;

namespace kvo.window;

/// <summary>
/// Runs a driver's script in the window. Script and game have their own threads but take turns: the script runs
/// between two frames, until it asks for the next one.
/// </summary>
sealed class WindowScript : IDisposable
{
    readonly SemaphoreSlim m_scriptMayRun = new(0);
    readonly SemaphoreSlim m_gameMayRun = new(0);
    readonly Thread m_thread;
    ExceptionDispatchInfo? m_failure;
    Action? m_errand;
    bool m_isEnding;

    public WindowScript(GameHost host, Action<Driver> script, Action<string> photographer)
    {
        m_thread = new Thread(() => Play(host, script, photographer)) { IsBackground = true, Name = "script" };
        m_thread.Start();
    }

    public bool IsDone { get; private set; }

    /// <summary>Lets the script run after a frame.</summary>
    public void Turn()
    {
        if (IsDone) return;

        m_scriptMayRun.Release();
        m_gameMayRun.Wait();
        while (m_errand is { } errand)
        {
            m_errand = null;
            errand();
            m_scriptMayRun.Release();
            m_gameMayRun.Wait();
        }
    }

    public void ThrowFailure() => m_failure?.Throw();

    public void Dispose()
    {
        m_isEnding = true;
        m_scriptMayRun.Release();
        m_thread.Join();
        m_scriptMayRun.Dispose();
        m_gameMayRun.Dispose();
    }

    void Play(GameHost host, Action<Driver> script, Action<string> photographer)
    {
        SynchronizationContext.SetSynchronizationContext(host.Thread);
        m_scriptMayRun.Wait();
        try
        {
            if (!m_isEnding)
                script(
                    new Driver(host, NextFrame) { Photographer = file => RunOnGameThread(() => photographer(file)) });
        }
        catch (Exception failure) { m_failure = ExceptionDispatchInfo.Capture(failure); }
        IsDone = true;
        m_gameMayRun.Release();
    }

    /// <summary>Runs a task on the game's thread, because the graphics device can only be used there.</summary>
    void RunOnGameThread(Action errand)
    {
        m_errand = errand;
        NextFrame();
    }

    void NextFrame()
    {
        m_gameMayRun.Release();
        m_scriptMayRun.Wait();
        if (m_isEnding) throw new OperationCanceledException("The window was closed while a script played.");
    }
}
