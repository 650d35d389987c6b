using System.Collections;
using kvo.engine.bundles;
using kvo.engine.web;

namespace kvo.client.resources;

/// <summary>
/// The bundles of this run: their list, what is being fetched, what is loaded. Everybody who wants the same bundle at the
/// same time waits for one download.
/// </summary>
public sealed class BundleStock : Singleton<BundleStock>
{
    const int MostAtOnce = 8;
    const double MostBytesAtOnce = 100 * 1024 * 1024;

    /// <summary>A host that accepts and then says nothing for so long counts as gone: a cover is up meanwhile.</summary>
    const int SilenceSeconds = 30;

    readonly HashSet<string> m_downloadingAssetBundles = [];
    double m_downloadingSize;
    cAssetBundleData? m_fileList;
    Routine? m_listRoutine;

    public AssetLibrary Library { get; } = GameHost.Running.Assets;
    public cAssetBundleData? FileList => m_fileList;

    public void ClearFileList() => m_fileList = null;

    public void ClearDownloads() => GameHost.Running.Downloads.Clear();

    /// <summary>All first loads share one request for the list.</summary>
    public IEnumerator LoadFileList()
    {
        if (m_fileList != null) yield break;

        if (m_listRoutine is not { IsRunning: true }) m_listRoutine = CanvasManager.Instance.StartRoutine(FetchFileList());
        yield return m_listRoutine;
    }

    /// <summary>Calls back once, with the loaded bundle or with none.</summary>
    public IEnumerator LoadAssetBundle(string name, bool isDependency, bool isPreload, bool isEncrypted, Action<Bundle?>? callback)
    {
        var key = name.ToLowerInvariant();
        Bundle? bundle = Library.Find(name);
        if (bundle == null)
        {
            yield return LoadFileList();
            while (m_downloadingAssetBundles.Contains(key)) yield return null;
            // What a bundle depends on never waits for the others, or both would wait for ever.
            while (!isDependency && (m_downloadingAssetBundles.Count > MostAtOnce || m_downloadingSize > MostBytesAtOnce)) yield return null;

            bundle = Library.Find(name);
            if (bundle == null) yield return Fetch(name, key, isDependency, isPreload, isEncrypted, fetched => bundle = fetched);
        }
        callback?.Invoke(bundle);
    }

    IEnumerator FetchFileList()
    {
        var address = cConstData.GetFLPath() + "ablist.json";
        Log.Info($"load ablist from {address}");
        var request = new WebRequest("GET", address) { TimeLimitSeconds = SilenceSeconds }.Send();
        yield return request;

        if (!request.Result.IsSuccess)
        {
            Log.Error($"{address}: {request.Result.Error}");
            yield break;
        }
        try { m_fileList = cAssetBundleData.Read(request.Result.Text); }
        catch (System.Text.Json.JsonException error) { Log.Error(error, address); }
    }

    IEnumerator Fetch(string name, string key, bool isDependency, bool isPreload, bool isEncrypted, Action<Bundle?> done)
    {
        var info = m_fileList?.Find(key);
        var address = info == null ? cConstData.GetABPath() + key
            : cConstData.VersionFolder(m_fileList!.baseVersion) + info.hash + info.path.Replace('\\', '/');
        if (m_fileList != null) Log.Info($"key is {key} {(info == null ? "not find" : "find")} {key}");
        double size = info?.size ?? 0;
        m_downloadingAssetBundles.Add(key);
        m_downloadingSize += size;
        Log.Info($"Download from {address}. Concurrent Count: {m_downloadingAssetBundles.Count} Concurrent Size: {cConstData.ToHumanReadableSize(m_downloadingSize)}");
        try
        {
            // Enciphered bundles are never kept.
            var request = GameHost.Running.Downloads.Fetch(address, isEncrypted ? "" : info?.hash ?? "");
            yield return request;
            if (isPreload || !request.Result.IsSuccess) yield break;

            var bundle = Open(name, request.Result.Body, isEncrypted);
            if (bundle == null) GameHost.Running.Downloads.Drop(address, info?.hash ?? "");
            if (bundle != null && !isDependency)
                foreach (var dependency in info?.dependencies ?? [])
                    yield return LoadAssetBundle(dependency, isDependency: true, isPreload: false, isEncrypted: false, null);
            done(bundle);
        }
        finally
        {
            m_downloadingAssetBundles.Remove(key);
            m_downloadingSize -= size;
        }
    }

    Bundle? Open(string name, byte[] body, bool isEncrypted)
    {
        if (isEncrypted) new cLightCoder(ClientSettings.BundleKey).DecryptEx(body);
        try { return Library.Load(body); }
        catch (InvalidDataException error)
        {
            Log.Error(error, $"bundle {name}");
            return null;
        }
    }
}
