using System.Collections;

namespace kvo.client;

/// <summary>
/// Loads all assets by their path, such as "UI/Game/Game_TargetInfoZone.prefab". Each load calls back once, with the
/// asset or with null. If the asset is loaded already, that happens at once, and there is no routine.
/// </summary>
public sealed class GeneralResourceLoader : SceneSingleton<GeneralResourceLoader>
{
    readonly List<cPreloadResourceDataBase> m_preloadList = [];
    readonly Dictionary<(string Type, string Path), object> m_loadStockObjectList = [];
    readonly List<cChangePathData> m_replacePathEndWithDic = [];
    Action? m_cacheClearAction;
    int m_activityCounter;
    int m_loadingSounds;
    bool m_isStockFilled;

    /// <summary>Whether any load hasn't called back yet.</summary>
    public bool IsLoading => m_activityCounter > 0;

    /// <summary>Whether anything that is seen is loading. Music takes longer, and no page has to wait for it.</summary>
    public bool IsLoadingPictures => m_activityCounter > m_loadingSounds;

    public Routine? LoadAssetAsync<T>(string path, Action<T?>? callback) where T : class =>
        LoadAssetAsync(path, useCache: true, callback);

    public Routine? LoadAssetAsync<T>(string path, bool useCache, Action<T?>? callback) where T : class
    {
        if (LoadAssetFromCache<T>(path) is not { } stocked)
            return StartRoutine(CoActLoadStock(path, useCache, callback));

        callback?.Invoke(stocked);
        return null;
    }

    /// <summary>Loads an asset that may be missing without a warning in the log.</summary>
    public Routine? LoadIfItExists<T>(string path, Action<T?> callback) where T : class =>
        StartRoutine(CoActLoadStock(path, useCache: true, callback, mustExist: false));

    public Routine? LoadAssetAsync<T>(string assetBundleName, string fileName, Action<T?>? callback) where T : class =>
        LoadAssetAsync(ConnectPackAndFileName(assetBundleName, fileName), callback);

    /// <summary>
    /// Loads all assets of a kind in one folder. Calls back for each of them, or once with null when there is none.
    /// </summary>
    public Routine? LoadAssetAll<T>(string assetBundleName, Action<T?>? callback, bool useCache = true)
        where T : class =>
        StartRoutine(new AssetBundleLoadExecuter().LoadAssetAll(assetBundleName, useCache, callback));

    /// <summary>A preloaded asset; null for all others.</summary>
    public T? LoadAssetFromCache<T>(string path) where T : class =>
        m_loadStockObjectList.GetValueOrDefault((typeof(T).Name, path)) is T asset && IsUsable(asset) ? asset : null;

    public T? LoadAssetFromCache<T>(string assetBundleName, string fileName) where T : class =>
        LoadAssetFromCache<T>(ConnectPackAndFileName(assetBundleName, fileName));

    /// <summary>Preloads an asset, so that it can be used later without waiting.</summary>
    public Routine? PreLoadAsset<T>(string path) where T : class =>
        StartRoutine(CoActLoadStock<T>(path, useCache: true, asset =>
    {
        if (asset != null) m_loadStockObjectList[(typeof(T).Name, path)] = asset;
    }));

    /// <summary>
    /// Preloads what nearly every screen needs. It is kept until the content changes, so only the first scene waits
    /// for it.
    /// </summary>
    /// <param name="listNeeds">Names the assets with <see cref="AddPreload{T}"/>.</param>
    public Routine? Preload(Action listNeeds) => StartRoutine(ExecPreload(listNeeds));

    public List<cPreloadResourceDataBase> GetPreloadList() => m_preloadList;

    public void AddPreload<T>(string? path) where T : class
    {
        if (!string.IsNullOrEmpty(path)) m_preloadList.Add(new cPreloadResourceData<T>(path));
    }

    public void Clear() => AssetBundleLoadExecuter.ClearStock();

    public void AddCacheClearAction(Action cacheClearAction) => m_cacheClearAction += cacheClearAction;
    public void RemoveCacheClearAction(Action cacheClearAction) => m_cacheClearAction -= cacheClearAction;

    /// <summary>
    /// Forgets everything that was loaded. The title screen offers this, and preloads everything again.
    /// </summary>
    public IEnumerator CacheClear(Action? complete)
    {
        // The list of bundles that stay loaded is preloaded itself, so the bundles have to be unloaded first.
        Clear();
        m_cacheClearAction?.Invoke();
        RenewStock();
        NativeApi.ClearCache();
        yield return UnloadUnusedAssets();
        complete?.Invoke();
    }

    /// <summary>
    /// Lets the next preload load everything again. Until then the old assets are used, because icons and motions can't
    /// wait for theirs.
    /// </summary>
    public void RenewStock()
    {
        cImageUtl.Forget();
        m_preloadList.Clear();
        m_isStockFilled = false;
    }

    /// <summary>
    /// Unloads everything that is no longer used, and gives the memory back to the system. That takes some hundredths
    /// of a second, so the screen should be dark. Games without a window end soon, and would only ask for the memory
    /// again.
    /// </summary>
    public IEnumerator UnloadUnusedAssets()
    {
        if (!GameHost.Running.Options.IsHeadless)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        yield return null;
    }

    public IEnumerator GetDownloadSize(Action<string, int>? callback) =>
        new AssetBundleLoadExecuter().GetDownloadSize(callback);

    public Routine? DownloadUpdateAsset(Action? onComplete, Action<long, long>? progress) =>
        StartRoutine(new AssetBundleLoadExecuter().DownloadUpdateAsset(onComplete, progress));

    /// <summary>
    /// The path of an asset's replacement, if it has one. Whole names are looked up first, then names without their
    /// extension.
    /// </summary>
    public string GetReplacePathEndWith(string path)
    {
        if (m_replacePathEndWithDic.Count == 0)
            m_replacePathEndWithDic.AddRange(DataBaseManager.Instance.LoadFromCache<cResourceChangePathRestricted>(
                "resource_change_path_restricted.asset")?.table ?? []);

        var (from, to) = FindReplacement(path, static text => text);
        if (from == null)
            (from, to) = FindReplacement(path, static text => text.Contains('.') ? text[..text.IndexOf('.')] : text);
        if (from == null) return path;

        var replaced = path.Replace(from, to, StringComparison.Ordinal);
        Log.Info($"{path}->{replaced}");
        return replaced;
    }

    (string? From, string To) FindReplacement(string path, Func<string, string> part)
    {
        foreach (var row in m_replacePathEndWithDic)
            if (part(row.src) is { Length: > 0 } end && path.EndsWith(end, StringComparison.Ordinal))
                return (end, part(row.dst));
        return (null, "");
    }

    static string ConnectPackAndFileName(string? assetBundleName, string fileName) =>
        string.IsNullOrEmpty(assetBundleName)
            ? fileName : $"{assetBundleName.TrimEnd('/', '\\')}/{fileName}".Replace('\\', '/');

    static bool IsUsable(object asset) => asset is not IMortal { IsAlive: false };

    IEnumerator CoActLoadStock<T>(string fileName, bool useCache, Action<T?>? callback, bool mustExist = true)
        where T : class
    {
        T? asset = null;
        int sounds = typeof(T) == typeof(AudioClip) ? 1 : 0;
        m_activityCounter++;
        m_loadingSounds += sounds;
        try { yield return new AssetBundleLoadExecuter().LoadAsset<T>(fileName, useCache, loaded => asset = loaded); }
        finally
        {
            m_activityCounter--;
            m_loadingSounds -= sounds;
        }

        if (asset == null && mustExist) Log.Error($"{fileName} is not found.");
        callback?.Invoke(asset);
    }

    IEnumerator ExecPreload(Action listNeeds)
    {
        if (!m_isStockFilled) listNeeds();
        m_isStockFilled = true;
        for (int i = 0; i < m_preloadList.Count; i++) yield return m_preloadList[i].Preload();
        m_preloadList.Clear();
    }
}
