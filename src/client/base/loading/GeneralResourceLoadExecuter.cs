using System.Collections;

namespace kvo.client;

/// <summary>Fetches assets from wherever they are. Each operation ends by calling back, also when it fails.</summary>
public abstract class GeneralResourceLoadExecuter
{
    protected virtual string GetAssetsPath() => "Assets/Resources/";
    protected abstract IEnumerator ExcLoadAsset<T>(string path, bool useCache, Action<T?>? callback) where T : class;
    protected abstract IEnumerator ExecLoadAssetAll<T>(string assetBundleName, bool useCache, Action<T?>? callback)
        where T : class;

    /// <summary>A readable size and the number of bundles that have to be loaded ahead.</summary>
    public abstract IEnumerator GetDownloadSize(Action<string, int>? callback);
    protected abstract IEnumerator ExecDownloadUpdateAsset(Action? onComplete, Action<long, long>? progress);

    public IEnumerator LoadAsset<T>(string path, bool useCache, Action<T?>? callback) where T : class =>
        ExcLoadAsset(path, useCache, callback);

    /// <summary>Loads a whole folder: one call for each asset of that kind, or a single call with none.</summary>
    public IEnumerator LoadAssetAll<T>(string assetBundleName, bool useCache, Action<T?>? callback) where T : class =>
        ExecLoadAssetAll(assetBundleName, useCache, callback);

    public IEnumerator DownloadUpdateAsset(Action? onComplete, Action<long, long>? progress) =>
        ExecDownloadUpdateAsset(onComplete, progress);
}
