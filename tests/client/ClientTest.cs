using System.Collections;

namespace kvo.client.tests;

/// <summary>A new game without a window for each test, with its own data folder.</summary>
public abstract class ClientTest : IDisposable
{
    protected ClientTest()
    {
        Log.Written += Keep;
        ClientSettings.SaveKey = new string('k', 32);
        ClientSettings.SaveVector = new string('v', 32);
        Folder = Directory.CreateTempSubdirectory("kvo-client-").FullName;
        Host = new GameHost(new HostOptions
        {
            DataFolder = Folder,
            StartTime = new DateTimeOffset(2024, 1, 12, 3, 0, 0, TimeSpan.Zero)
        });
    }

    protected GameHost Host { get; }
    protected string Folder { get; }
    protected List<string> Complaints { get; } = [];

    /// <summary>What a test that waits in vain says.</summary>
    protected virtual string Situation => string.Join("\n", Complaints);

    protected static T Manager<T>() where T : Component => new SceneObject(typeof(T).Name).Add<T>();

    protected void Frames(int count)
    {
        for (int i = 0; i < count; i++) Host.Frame();
    }

    /// <summary>Runs frames until the condition is true.</summary>
    protected void Until(Func<bool> condition)
    {
        for (int i = 0; i < 600 && !condition(); i++) Host.Frame();
        Assert.True(condition(), Situation);
    }

    /// <summary>Runs frames until a routine has reached its end.</summary>
    protected void Run(IEnumerator code)
    {
        var routine = CanvasManager.Instance.StartRoutine(code)!;
        Until(() => !routine.IsRunning);
        Assert.True(routine.IsDone);
    }

    public virtual void Dispose()
    {
        Host.Dispose();
        Log.Written -= Keep;
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    void Keep(LogLevel level, string text)
    {
        if (level >= LogLevel.Warning) Complaints.Add(text);
    }
}
