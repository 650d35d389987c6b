using System.Collections;

namespace kvo.client.resources;

/// <summary>The one door through which everybody gets assets by their path.</summary>
public sealed class GeneralResourceLoader : SceneSingleton<GeneralResourceLoader>
{
    /// <summary>Calls back once, with the asset or with none; at once, and without a handle, when it is in stock.</summary>
    public Routine? LoadAssetAsync<T>(string path, Action<T?>? callback) where T : class => throw new NotImplementedException();

    public T? LoadAssetFromCache<T>(string path) where T : class => throw new NotImplementedException();

    /// <summary>Loads what nearly every screen needs into the stock, the first time.</summary>
    public Routine? Preload() => throw new NotImplementedException();

    /// <summary>Lets go of loaded assets that nothing refers to.</summary>
    public IEnumerator UnloadUnusedAssets() => throw new NotImplementedException();
}
