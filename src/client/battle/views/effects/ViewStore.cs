using System.Collections;

namespace kvo.client.battle;

/// <summary>Templates of the battle's pieces: each is loaded once, most of them before the first step.</summary>
sealed class ViewStore
{
    /// <summary>A null is on its way, or doesn't exist.</summary>
    readonly Dictionary<string, SceneObject?> m_templates = [];

    /// <summary>Waits until all of them have come. What is there already costs no frame.</summary>
    public IEnumerator Load(IEnumerable<string> paths)
    {
        foreach (var load in paths.Select(Begin).OfType<Routine>().ToList()) yield return load;
    }

    /// <summary>For what needn't exist.</summary>
    public IEnumerator LoadIfTheyExist(IEnumerable<string> paths)
    {
        var loads = paths.Select(path => GeneralResourceLoader.Instance.LoadIfItExists<SceneObject>(
            path, template => m_templates[path] = template)).ToList();
        foreach (var load in loads) yield return load;
    }

    /// <summary>What nobody has foreseen is loaded now: it is null until then, and shown the next time.</summary>
    public SceneObject? Find(string path)
    {
        if (m_templates.TryGetValue(path, out var template)) return template;

        Begin(path);
        return m_templates[path];
    }

    Routine? Begin(string path)
    {
        if (!m_templates.TryAdd(path, null)) return null;

        return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(
            path, template => m_templates[path] = template);
    }
}
