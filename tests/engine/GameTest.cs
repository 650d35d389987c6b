/*
 * Gives engine tests a host without a window, which they drive frame by frame, and a list of what
 * the log complains about. The test framework creates the class anew for each test, so the
 * constructor and Dispose enclose exactly one test. Helpers for templates without assets and for
 * recording hooks stand beside it.
 */
global using System.Numerics;
global using kvo.engine.drawing;
global using kvo.engine.loop;
global using kvo.engine.routines;
global using kvo.engine.scene;
using kvo.engine.templates;

namespace kvo.engine.tests;

/// <summary>A new game without a window for each test. Warnings and errors in the log are kept.</summary>
public abstract class GameTest : IDisposable
{
    protected GameTest()
    {
        Log.IsOn = true;
        // Subscribed before the host exists, so that complaints during its start are kept too.
        Log.Written += Keep;
        Host = new GameHost();
    }

    protected GameHost Host { get; }
    protected List<string> Complaints { get; } = [];

    protected void Frames(int count)
    {
        for (int i = 0; i < count; i++) Host.Frame();
    }

    public virtual void Dispose()
    {
        Host.Dispose();
        // Removed after the host has ended, so its last messages are still heard. The event is
        // static and would otherwise hold on to this test.
        Log.Written -= Keep;
        GC.SuppressFinalize(this);
    }

    void Keep(LogLevel level, string text)
    {
        if (level >= LogLevel.Warning) Complaints.Add(text);
    }
}

/// <summary>For templates that stand alone.</summary>
public sealed class NoAssets : ITemplateAssets
{
    public SceneObject? FindTemplate(string path) => null;
    public object? FindAsset(Type type, string path) => null;
}

/// <summary>Writes down the order of the hooks.</summary>
public class Diary : Component
{
    /// <summary>
    /// Static, so it outlives a test: clear it before relying on its content.
    /// </summary>
    public static readonly List<string> Lines = [];

    [Template] public string m_name = "";

    protected override void OnCreate() => Write("create");
    protected override void OnEnable() => Write("enable");
    protected override void OnFirstFrame() => Write("first");
    protected override void OnStep() => Write("step");
    protected override void OnFrame() => Write("frame");
    protected override void OnLateFrame() => Write("late");
    protected override void OnDisable() => Write("disable");
    protected override void OnDestroy() => Write("destroy");

    void Write(string hook) => Lines.Add($"{Name} {hook}");
}
