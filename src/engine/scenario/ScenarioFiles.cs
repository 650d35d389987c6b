using System.Collections;

namespace kvo.engine.scenario;

/// <summary>The files of the present scene.</summary>
/// <param name="make">Makes the game's object for a file.</param>
public sealed class ScenarioFiles(Component owner, Func<ScenarioNeed, ScenarioFile> make)
{
    readonly Dictionary<string, ScenarioFile> m_files = [];

    /// <summary>The file that was loaded under a path; null if that has failed.</summary>
    public T? Get<T>(string path) where T : class => m_files.GetValueOrDefault(path)?.Asset as T;

    /// <summary>
    /// Loads all files at the same time, and releases those that aren't needed any more. If one can't be loaded, the
    /// log names it and the scene continues without it.
    /// </summary>
    public IEnumerator Load(IEnumerable<ScenarioNeed> needs)
    {
        var needed = needs.DistinctBy(static need => need.Path).ToList();
        foreach (var file in m_files.Values.Where(file => !needed.Exists(need => need.Path == file.Path)).ToList())
            Drop(file);

        int waiting = 0;
        foreach (var need in needed.Where(need => !m_files.ContainsKey(need.Path)))
        {
            var file = m_files[need.Path] = make(need);
            waiting++;
            owner.StartRoutine(file.LoadAsync(() => waiting--, () =>
            {
                waiting--;
                Log.Error(file.ErrorMessage);
            }));
        }
        while (waiting > 0) yield return null;
    }

    public void Clear()
    {
        foreach (var file in m_files.Values.ToList()) Drop(file);
    }

    void Drop(ScenarioFile file)
    {
        m_files.Remove(file.Path);
        file.Unload();
    }
}
