/*
 * Finds the bundle that holds an asset, has BundleStock load it, and hands what it takes out to a
 * callback. Loading one asset tries the program's built-in assets first, then the bundle named by
 * AssetPath. The routines wait for each step in turn, and failures that they detect are logged and
 * still answered, so that callers don't wait forever. The same class measures and downloads what
 * is missing according to the file list, and unloads bundles, sparing those whose names begin with
 * an entry of the keep list.
 */
using System.Collections;
using kvo.engine.bundles;

namespace kvo.client;

/// <summary>Loads assets from bundles.</summary>
public sealed class AssetBundleLoadExecuter : GeneralResourceLoadExecuter
{
    const string KeepListPath = "Font/FontDefine/DontClearFonts.asset";

    protected override string GetAssetsPath() => cConstData.GetABPath();

    /// <summary>
    /// Calls back once, with null on failure. Without a callback the bundle is loaded but no asset
    /// is taken out of it.
    /// </summary>
    protected override IEnumerator ExcLoadAsset<T>(string path, bool useCache, Action<T?>? callback) where T : class
    {
        if (LoadBuiltIn<T>(path) is { } builtIn)
        {
            callback?.Invoke(builtIn);
            yield break;
        }
        if (AssetPath.Split(path) is not { } place)
        {
            Log.Error($"error : cannot load. {path} . type is {typeof(T).Name}");
            callback?.Invoke(null);
            yield break;
        }
        Log.Info($"Load AssetBundle. Path: {path} Name: {place.Bundle}");
        Bundle? bundle = null;
        // The lambda fills the local variable while this routine waits, so it may be read only
        // after the yield.
        yield return BundleStock.Instance.LoadAssetBundle(place.Bundle, isDependency: false, isPreload: false,
            IsEncrypted(path), loaded => bundle = loaded);
        if (bundle == null)
        {
            Log.Error($"error : cannot load. {path} . type is {typeof(T).Name}");
            callback?.Invoke(null);
            yield break;
        }
        T? asset = null;
        if (callback != null) yield return TakeOut<T>(bundle, path, place.File, taken => asset = taken);
        // A null asset from a bundle that is still loaded is really missing and is reported as
        // null. Only when the bundle has gone does the whole load start again, and that run then
        // answers the callback, so this one must stop.
        if (asset == null && callback != null && !bundle.IsLoaded)
        {
            // The scene has changed and unloaded the bundle before the asset was loaded from it.
            yield return ExcLoadAsset(path, useCache, callback);
            yield break;
        }
        // The bundle may go only after the asset was taken out. Its assets stay, because the
        // callback is about to receive one.
        if (!useCache) bundle.Unload(withAssets: false);
        callback?.Invoke(asset);
    }

    /// <summary>
    /// Calls back once for each asset in the folder, not once with a list. A failure gives a single
    /// null, and a bundle without matching assets gives no call.
    /// </summary>
    protected override IEnumerator ExecLoadAssetAll<T>(string assetBundleName, bool useCache, Action<T?>? callback)
        where T : class
    {
        if (AssetPath.BundleOfFolder(assetBundleName) is not { } name)
        {
            Log.Error($"error : cannot load. {assetBundleName} . type is {typeof(T).Name}");
            callback?.Invoke(null);
            yield break;
        }
        Bundle? bundle = null;
        yield return BundleStock.Instance.LoadAssetBundle(name, isDependency: false, isPreload: false,
            IsEncrypted(assetBundleName), loaded => bundle = loaded);
        if (bundle == null)
        {
            Log.Error($"error : cannot load. {assetBundleName}");
            callback?.Invoke(null);
            yield break;
        }
        var load = bundle.LoadAllAsync<T>();
        yield return load;
        foreach (var asset in load.Result) callback?.Invoke(asset);
        if (!useCache) bundle.Unload(withAssets: false);
    }

    /// <summary>
    /// Reports the total size as text and the number of bundles still to be downloaded. Without a
    /// file list it reports "0" and 0, the same as when nothing is needed.
    /// </summary>
    public override IEnumerator GetDownloadSize(Action<string, int>? callback)
    {
        yield return BundleStock.Instance.LoadFileList();
        if (BundleStock.Instance.FileList is not { } list)
        {
            Log.Error("not found manifest data");
            callback?.Invoke("0", 0);
            yield break;
        }
        var needed = list.GetNeedDownloadBundleList();
        callback?.Invoke(cConstData.ToHumanReadableSize(needed.Sum(static info => info.size)), needed.Count);
    }

    /// <summary>
    /// Progress counts bundles, not bytes: with three needed it reports 1 of 3, 2 of 3 and 3 of 3.
    /// Completion is also reported when there is no file list, so it doesn't prove that anything
    /// was downloaded.
    /// </summary>
    protected override IEnumerator ExecDownloadUpdateAsset(Action? onComplete, Action<long, long>? progress)
    {
        yield return BundleStock.Instance.LoadFileList();
        if (BundleStock.Instance.FileList is not { } list)
        {
            Log.Error("not found manifest data");
            onComplete?.Invoke();
            yield break;
        }
        var needed = list.GetNeedDownloadBundleList();
        int done = 0;
        // The loads are started without waiting for one another, and each raises the shared
        // counter when it calls back. The loop below ends only after as many callbacks as there
        // are needed bundles; with none needed it ends at once.
        foreach (var info in cDataUtl.Random(needed, needed.Count))
            GeneralResourceLoader.Instance.StartRoutine(
                BundleStock.Instance.LoadAssetBundle(
                    Path.GetFileName(info.path), isDependency: false, isPreload: true, isEncrypted: false, _ =>
            {
                done++;
                progress?.Invoke(done, needed.Count);
            }));
        while (done < needed.Count) yield return null;
        onComplete?.Invoke();
    }

    /// <summary>
    /// Unloads all bundles except for those that stay loaded. Assets that were loaded from them still work.
    /// </summary>
    public static void ClearStock()
    {
        // Without the keep list it is unknown which bundles must stay, so none is unloaded.
        if (KeepList is not { } keep) return;

        // Goes through a copy, because unloading may change the library's collection meanwhile.
        foreach (var bundle in BundleStock.Instance.Library.Bundles.ToArray())
        {
            // Every name starts with an empty text, so an empty entry would keep all bundles; the
            // length check skips it.
            if (keep.DontRemoveAb.Exists(start => start.Length > 0
                && bundle.Name.StartsWith(start, StringComparison.Ordinal)))
                continue;

            Log.Info("Unload AssetBundle");
            bundle.Unload(withAssets: false);
        }
        Log.Info($"Loaded AB Count = {BundleStock.Instance.Library.Bundles.Count}");
    }

    /// <summary>
    /// Unloads a bundle that only one screen needs. Only the folders of the path are used, so a path with placeholders
    /// works too.
    /// </summary>
    public static void UnloadAssetBundle(string path, bool unloadAllLoadedObjects)
    {
        // "UI/Icons/{0}.png" leads to the bundle of "UI/Icons", whatever the file is called.
        if (AssetPath.Split(path) is not { } place)
        {
            Log.Error($"UnloadAssetBundle Fail. (tryGetAssetBundleName returns false) path:{path}");
            return;
        }
        // A bundle that isn't loaded needs no unloading, so this is no error.
        if (BundleStock.Instance.Library.Find(place.Bundle) is not { } bundle) return;

        if (KeepList?.DontRemoveAb.Exists(start => bundle.Name.StartsWith(start, StringComparison.Ordinal)) ?? false)
        {
            Log.Error($"UnloadAssetBundle Fail. (Contains DontClearABList) path:{path}");
            return;
        }
        bundle.Unload(unloadAllLoadedObjects);
        Log.Info($"UnloadAssetBundle path:{path}");
    }

    /// <summary>
    /// Hands over the asset itself or, for a component, loads the template and looks the component
    /// up on it. The result is null when either is missing, but only a missing template is logged
    /// here.
    /// </summary>
    static IEnumerator TakeOut<T>(Bundle bundle, string path, string file, Action<T?> done) where T : class
    {
        if (!IsComponentOfTemplate<T>(path))
        {
            var load = Decode<T>(bundle, file);
            // Result is read only after this wait, since reading it earlier would block the
            // thread. Decode catches load errors, so reading it doesn't throw them again.
            yield return load;
            done(load.Result);
            yield break;
        }
        var template = Decode<SceneObject>(bundle, file);
        yield return template;
        if (template.Result == null)
            Log.Error($"Faild to load ${path}. AssetBundle: {bundle.Name} Type:{typeof(T).Name}");
        done(template.Result?.Get<T>());
    }

    /// <summary>An asset that can't be read counts as missing, so that whoever waits for it goes on.</summary>
    static async Task<T?> Decode<T>(Bundle bundle, string file) where T : class
    {
        // The await must stay inside the try: if the task were returned directly, its failure
        // would bypass the catch.
        try { return await bundle.LoadAsync<T>(file); }
        catch (Exception error)
        {
            Log.Error(error, $"{file} in bundle {bundle.Name}");
            return null;
        }
    }

    /// <summary>
    /// Loads an asset that is built into the program, so that dialogs open even without a connection.
    /// </summary>
    static T? LoadBuiltIn<T>(string path) where T : class =>
        IsComponentOfTemplate<T>(path) ? BundleStock.Instance.Library.LoadBuiltIn<SceneObject>(path)?.Get<T>()
            : BundleStock.Instance.Library.LoadBuiltIn<T>(path);

    /// <summary>
    /// When a template is asked for as another class than its own, that means a component of its top object.
    /// </summary>
    static bool IsComponentOfTemplate<T>(string path) =>
        typeof(T) != typeof(SceneObject) && path.EndsWith(".prefab", StringComparison.Ordinal);

    /// <summary>
    /// Looked up anew at each use. When it is null, ClearStock does nothing, while
    /// UnloadAssetBundle goes on as if no bundle were kept.
    /// </summary>
    static DontClearABList? KeepList =>
        GeneralResourceLoader.Instance.LoadAssetFromCache<DontClearABList>(KeepListPath);

    /// <summary>
    /// Decided by the path of the asset and not by the bundle's name, so callers must pass the path
    /// as it was requested.
    /// </summary>
    internal static bool IsEncrypted(string path) => path.Contains(MasterDataTables.MASTER_DATA_FOLDER);
}

/// <summary>The beginnings of the names of bundles that stay loaded.</summary>
public sealed class DontClearABList : DataAsset
{
    List<string> m_dontRemoveAb = [];

    public List<string> DontRemoveAb => m_dontRemoveAb;
}
