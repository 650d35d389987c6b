using System.Collections;
using System.Text.Json;
using kvo.engine.web;

namespace kvo.client;

/// <summary>The list of all bundles, and what happens to the loaded ones when a newer list comes.</summary>
public sealed partial class BundleStock
{
    /// <summary>
    /// A host that accepts and then says nothing for so long counts as gone: a cover is up meanwhile.
    /// </summary>
    const int SilenceSeconds = 30;

    /// <summary>The hash under which each loaded bundle was listed, by its name.</summary>
    readonly Dictionary<string, string> m_versions = [];

    cAssetBundleData? m_fileList;
    Routine? m_listRoutine;
    bool m_isListOutdated;

    public cAssetBundleData? FileList => m_fileList;

    /// <summary>
    /// Says that there may be newer content: the next load asks for the list again, and what has changed is loaded
    /// anew.
    /// </summary>
    public void ClearFileList()
    {
        m_isListOutdated |= m_fileList != null;
        m_fileList = null;
    }

    /// <summary>All first loads share one request for the list.</summary>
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
