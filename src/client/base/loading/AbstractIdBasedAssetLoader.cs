namespace kvo.client;

/// <summary>Loads one family of numbered assets. Clearing it also unloads their bundle.</summary>
public abstract class AbstractIdBasedAssetLoader<T, TAsset> : Singleton<T>
    where T : AbstractIdBasedAssetLoader<T, TAsset>, new() where TAsset : class
{
    readonly Dictionary<int, string> m_pathDict = [];

    /// <summary>The path of an asset, with a placeholder for its id.</summary>
    protected abstract string PathFormat { get; }

    protected override void ActClear()
    {
        ClearAssets();
        base.ActClear();
    }

    protected virtual void ClearAssets() =>
        AssetBundleLoadExecuter.UnloadAssetBundle(PathFormat, unloadAllLoadedObjects: true);

    public string GetAssetPath(int id) =>
        m_pathDict.TryGetValue(id, out var path) ? path : m_pathDict[id] = string.Format(PathFormat, id);

    public Routine? LoadAssetAsync(int id, Action<TAsset?>? callback) =>
        GeneralResourceLoader.Instance.LoadAssetAsync(GetAssetPath(id), callback);
}
