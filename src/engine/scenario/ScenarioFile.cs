using System.Collections;

namespace kvo.engine.scenario;

public enum eScenarioFile { Text = 0, Texture = 1, Sound = 2, Object = 3 }

/// <summary>A file that scenes need. The game's own class finds it and loads it in <see cref="LoadAsync"/>.</summary>
public abstract class ScenarioFile(string path, eScenarioFile type)
{
    public string Path => path;
    public eScenarioFile Type => type;
    public bool IsLoaded { get; protected set; }
    public string ErrorMessage { get; protected set; } = "";

    /// <summary>What was loaded: a picture, a sound, a text or a template.</summary>
    public object? Asset { get; protected set; }

    /// <summary>Loads the file; one of the two calls comes, once.</summary>
    public abstract IEnumerator LoadAsync(Action onComplete, Action onFailed);

    public abstract void Unload();
}
