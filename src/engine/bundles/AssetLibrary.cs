using kvo.engine.templates;

namespace kvo.engine.bundles;

/// <summary>All content that is loaded: the bundles, and the store that is built into the program.</summary>
public sealed class AssetLibrary : ITemplateAssets
{
    // The list is replaced as a whole, because templates are read on other threads.
    Bundle[] m_bundles = [];
    Bundle? m_builtIn;
    ComponentTypes? m_components;

    public IReadOnlyList<Bundle> Bundles => m_bundles;

    internal UnseenPages Unseen { get; } = new();

    /// <summary>The component classes that templates may name. The program adds its own ones at the start.</summary>
    public ComponentTypes Components
    {
        get => m_components ??= new ComponentTypes();
        set => m_components = value;
    }

    /// <exception cref="InvalidDataException">The bytes are no bundle, or not a whole one.</exception>
    public Bundle Load(byte[] file)
    {
        var bundle = new Bundle(file, this);
        m_bundles = [.. m_bundles, bundle];
        return bundle;
    }

    public Bundle? Find(string name) => Array.Find(m_bundles, bundle => bundle.Name == name);

    /// <summary>
    /// Sets the store with everything that is needed before any bundle is loaded: "OnMemoryData/…", "Material/…",
    /// "Data/…". It has the form of a bundle.
    /// </summary>
    public void UseBuiltIn(byte[] file) => m_builtIn = new Bundle(file, this);

    /// <summary>
    /// Finds a built-in asset by its whole path, with or without its extension; null when there is none.
    /// </summary>
    public T? LoadBuiltIn<T>(string path) where T : class => m_builtIn?.Load<T>(path);

    public object? FindAsset(Type type, string path)
    {
        if (m_builtIn?.Find(type, path) is { } builtIn) return builtIn;

        foreach (var bundle in m_bundles)
            if (bundle.Find(type, path) is { } asset) return asset;
        return null;
    }

    public SceneObject? FindTemplate(string path) => (SceneObject?)FindAsset(typeof(SceneObject), path);

    internal void Remove(Bundle bundle) => m_bundles = [.. m_bundles.Where(other => other != bundle)];
}
