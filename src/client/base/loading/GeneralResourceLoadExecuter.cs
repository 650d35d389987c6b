using System.Collections;

namespace kvo.client;

/// <summary>
/// Loads assets from wherever they are. Every operation calls back at its end, also when it has failed.
/// </summary>
public abstract class GeneralResourceLoadExecuter
{
    protected virtual string GetAssetsPath() => "Assets/Resources/";
    protected abstract IEnumerator ExcLoadAsset<T>(string path, bool useCache, Action<T?>? callback) where T : class;
    protected abstract IEnumerator ExecLoadAssetAll<T>(string assetBundleName, bool useCache, Action<T?>? callback)
        where T : class;

    /// <summary>
    /// The size of the bundles that have to be loaded in advance, as a readable text, and their number.
    /// </summary>
    public abstract IEnumerator GetDownloadSize(Action<string, int>? callback);
    protected abstract IEnumerator ExecDownloadUpdateAsset(Action? onComplete, Action<long, long>? progress);

    public IEnumerator LoadAsset<T>(string path, bool useCache, Action<T?>? callback) where T : class =>
        ExcLoadAsset(path, useCache, callback);

    /// <summary>
    /// Loads a whole folder. Calls back for each asset of this kind, or once with null when there is none.
    /// </summary>
    public IEnumerator LoadAssetAll<T>(string assetBundleName, bool useCache, Action<T?>? callback) where T : class =>
        ExecLoadAssetAll(assetBundleName, useCache, callback);

    public IEnumerator DownloadUpdateAsset(Action? onComplete, Action<long, long>? progress) =>
        ExecDownloadUpdateAsset(onComplete, progress);
}
