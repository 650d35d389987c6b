/*
 * Keeps an asset's type with its path, so that one list can preload assets of different types.
 */
using System.Collections;

namespace kvo.client;

/// <summary>An asset to preload.</summary>
public abstract class cPreloadResourceDataBase(string path)
{
    public string Path => path;

    public abstract IEnumerator Preload();
}

public sealed class cPreloadResourceData<T>(string path) : cPreloadResourceDataBase(path) where T : class
{
    public override IEnumerator Preload()
    {
        // Ends once the loader has stocked the asset or failed to find it.
        yield return GeneralResourceLoader.Instance.PreLoadAsset<T>(Path);
    }
}
