using System.Collections;
using System.Text.Json;
using kvo.engine.web;

namespace kvo.client;

/// <summary>The list of all bundles, and what happens to loaded ones when a newer list arrives.</summary>
public sealed partial class BundleStock
{
    /// <summary>
    /// How many seconds a host may be silent after it has accepted a connection. After that it counts as unreachable,
    /// because a cover is shown meanwhile.
    /// </summary>
    const int SilenceSeconds = 30;

    /// <summary>For each loaded bundle, the hash that the list had for it.</summary>
    readonly Dictionary<string, string> m_versions = [];

    cAssetBundleData? m_fileList;
    Routine? m_listRoutine;
    bool m_isListOutdated;

    public cAssetBundleData? FileList => m_fileList;

    /// <summary>
    /// Says that there may be newer content: the next load asks for the list again, and bundles that have changed are
    /// loaded again.
    /// </summary>
    public void ClearFileList()
    {
        m_isListOutdated |= m_fileList != null;
        m_fileList = null;
    }

    /// <summary>If several loads need the list at the same time, they share one request.</summary>
    public IEnumerator LoadFileList()
    {
        if (m_fileList != null) yield break;

        if (m_listRoutine is not { IsRunning: true })
            m_listRoutine = GeneralResourceLoader.Instance.StartRoutine(FetchFileList());
        yield return m_listRoutine;
    }

    IEnumerator FetchFileList()
    {
        var address = cConstData.GetFLPath() + "ablist.json";
        Log.Info($"load ablist from {address}");
        var request = new WebRequest("GET", address) { TimeLimitSeconds = SilenceSeconds }.Send();
        yield return request;

        m_isListOutdated = false;
        if (!request.Result.IsSuccess)
        {
            Log.Error($"{address}: {request.Result.Error}");
            yield break;
        }
        try
        {
            var list = m_fileList = cAssetBundleData.Read(request.Result.Text);
            DropOldBundles();
            GameHost.Running.Downloads.KeepOnly(ClientSettings.KeepsDownloads
                ? [.. list.data.Select(info => (AddressOf(info), info.hash))] : []);
        }
        catch (JsonException error) { Log.Error(error, address); }
    }

    void DropOldBundles()
    {
        var old = Library.Bundles.Where(bundle => m_versions.TryGetValue(bundle.Name, out var version)
            && version != VersionOf(bundle.Name)).ToList();
        foreach (var bundle in old) bundle.Unload(withAssets: false);
        if (old.Count > 0) GeneralResourceLoader.Instance.RenewStock();
    }

    string AddressOf(cAssetBundleInfo info) =>
        cConstData.VersionFolder(m_fileList!.baseVersion) + info.hash + info.path.Replace('\\', '/');

    string VersionOf(string name) => m_fileList?.Find(name)?.hash ?? "";
}
