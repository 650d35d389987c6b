using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// The templates of everything that a battle shows. Each is loaded once, before the first step, and copied whenever one
/// is needed.
/// </summary>
sealed class GeneralGameObjectFactory
{
    /// <summary>The loaded templates by path. Null means that a template is still loading or doesn't exist.</summary>
    readonly Dictionary<string, SceneObject?> m_cache = [];

    /// <summary>
    /// Loads several templates and waits for all of them. Those that are loaded already cost no frame.
    /// </summary>
    public IEnumerator PreLoad(IEnumerable<string> paths)
    {
        foreach (var load in paths.Select(Begin).OfType<Routine>().ToList()) yield return load;
    }

    /// <summary>Loads those of the templates that exist, without a warning about the others.</summary>
    public IEnumerator PreLoadIfTheyExist(IEnumerable<string> paths)
    {
        var loads = paths.Select(path => GeneralResourceLoader.Instance.LoadIfItExists<SceneObject>(
            path, template => m_cache[path] = template)).ToList();
        foreach (var load in loads) yield return load;
    }

    /// <summary>
    /// The template, or null if there is none. One that wasn't loaded before the battle began is missing until it has
    /// come, so the log names it.
    /// </summary>
    public SceneObject? Find(string path)
    {
        if (m_cache.TryGetValue(path, out var template)) return template;

        Log.Warning($"{path} is missing among the templates that a battle loads before it begins.");
        Begin(path);
        return m_cache[path];
    }

    /// <summary>A copy of a template that can be played; null if there is no such template.</summary>
    public MultiDrawObject? Copy(string path, SceneObject parent) =>
        Find(path) is { } template ? new(template, parent) : null;

    Routine? Begin(string path)
    {
        if (!m_cache.TryAdd(path, null)) return null;

        return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(path, template => m_cache[path] = template);
    }
}
