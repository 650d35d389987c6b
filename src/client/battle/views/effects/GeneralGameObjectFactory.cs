using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// The templates of all that a battle shows: each is loaded once, most of them before the first step, and copied
/// whenever somebody needs it.
/// </summary>
sealed class GeneralGameObjectFactory
{
    /// <summary>A null is on its way, or doesn't exist.</summary>
    readonly Dictionary<string, SceneObject?> m_cache = [];

    /// <summary>Waits until all of them have come. What is there already costs no frame.</summary>
    public IEnumerator PreLoad(IEnumerable<string> paths)
    {
        foreach (var load in paths.Select(Begin).OfType<Routine>().ToList()) yield return load;
    }

    /// <summary>For what needn't exist.</summary>
    public IEnumerator PreLoadIfTheyExist(IEnumerable<string> paths)
    {
        var loads = paths.Select(path => GeneralResourceLoader.Instance.LoadIfItExists<SceneObject>(
            path, template => m_cache[path] = template)).ToList();
        foreach (var load in loads) yield return load;
    }

    /// <summary>What nobody has foreseen is loaded now: it is null until then, and shown the next time.</summary>
    public SceneObject? Find(string path)
    {
        if (m_cache.TryGetValue(path, out var template)) return template;

        Begin(path);
        return m_cache[path];
    }

    Routine? Begin(string path)
    {
        if (!m_cache.TryAdd(path, null)) return null;

        return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(path, template => m_cache[path] = template);
    }
}
