using System.Collections;
using System.IO.Hashing;
using kvo.engine.bundles;
using kvo.engine.web;

namespace kvo.client;

/// <summary>
/// The bundles that are loaded or being downloaded. Everybody who needs the same bundle at the same time waits for one
/// download. The list in <c>BundleStock.List.cs</c> says where they are.
/// </summary>
public sealed partial class BundleStock : Singleton<BundleStock>
{
    const int MostAtOnce = 8;
    const double MostBytesAtOnce = 100 * 1024 * 1024;

    readonly HashSet<string> m_downloadingAssetBundles = [];
    double m_downloadingSize;

    public AssetLibrary Library { get; } = GameHost.Running.Assets;

    public void ClearDownloads() => GameHost.Running.Downloads.Clear();

    /// <summary>Calls back once, with the loaded bundle or with null.</summary>
    public IEnumerator LoadAssetBundle(string name, bool isDependency, bool isPreload, bool isEncrypted,
        Action<Bundle?>? callback)
    {
        var key = name.ToLowerInvariant();
        if (m_isListOutdated) yield return LoadFileList();
        if (name.Length > 0 && !IsReady())
        {
            yield return LoadFileList();
            while (!IsReady() && MustWait()) yield return null;
            if (!IsReady()) yield return Fetch(name, key, isDependency, isPreload, isEncrypted);
        }
        // A story unloads its figures when it ends, also those that are parts of templates in other bundles.
        if (!isDependency && !isPreload)
            foreach (var needed in m_fileList?.Find(key)?.dependencies ?? [])
                if (Library.Find(needed) == null)
                    yield return LoadAssetBundle(
                        needed, isDependency: true, isPreload: false, isEncrypted: false, null);
        callback?.Invoke(Library.Find(name));

        // A bundle is only ready when everything that it depends on is. A dependency counts as ready as soon as it is
        // loaded, because two bundles that depend on each other would otherwise wait forever.
        bool IsReady() => Library.Find(name) != null && (isDependency || !m_downloadingAssetBundles.Contains(key));
        bool MustWait() => m_downloadingAssetBundles.Contains(key)
            || !isDependency && (m_downloadingAssetBundles.Count > MostAtOnce || m_downloadingSize > MostBytesAtOnce);
    }

    IEnumerator Fetch(string name, string key, bool isDependency, bool isPreload, bool isEncrypted)
    {
        var info = m_fileList?.Find(key);
        var address = info == null ? cConstData.GetABPath() + key : AddressOf(info);
        if (m_fileList != null)
        {
            Log.Info($"key is {key}");
            Log.Info($"{(info == null ? "not find" : "find")} {key}");
        }
        double size = info?.size ?? 0;
        m_downloadingAssetBundles.Add(key);
        m_downloadingSize += size;
        Log.Info($"Download from {address}. Concurrent Count: {m_downloadingAssetBundles.Count} "
            + $"Concurrent Size: {cConstData.ToHumanReadableSize(m_downloadingSize)}");
        try
        {
            // Downloads without a version aren't stored on the disk, and encrypted ones never are.
            m_versions[name] = VersionOf(key);
            do
            {
                yield return Download(name, address,
                    isEncrypted || !ClientSettings.KeepsDownloads ? "" : VersionOf(key), info?.crc ?? 0, isPreload,
                    isEncrypted);
                if (isDependency || Library.Find(name) == null) yield break;

                foreach (var dependency in info?.dependencies ?? [])
                    yield return LoadAssetBundle(dependency, isDependency: true, isPreload: false,
                        isEncrypted: false, null);
            }
            // A change of scenes may have unloaded the bundle while the others were downloaded.
            while (Library.Find(name) == null);
        }
        finally
        {
            m_downloadingAssetBundles.Remove(key);
            m_downloadingSize -= size;
        }
    }

    /// <param name="crc">The checksum of the file; 0 when the host names none.</param>
    IEnumerator Download(string name, string address, string version, uint crc, bool isPreload, bool isEncrypted)
    {
        var downloads = GameHost.Running.Downloads;
        var request = downloads.Fetch(address, version);
        yield return request;
        if (isPreload || Open(name, request.Result, crc, isEncrypted) || !request.Result.IsSuccess) yield break;

        if (version.Length > 0)
        {
            // The stored file is damaged, so the bundle is downloaded again.
            downloads.Drop(address, version);
            request = downloads.Fetch(address, "");
            yield return request;
            if (Open(name, request.Result, crc, isEncrypted) || !request.Result.IsSuccess) yield break;
        }
        ClientSettings.HostIsDamaged?.Invoke();
    }

    bool Open(string name, WebReply reply, uint crc, bool isEncrypted)
    {
        if (!reply.IsSuccess)
        {
            Log.Error($"bundle {name}: {reply.Error}");
            return false;
        }
        if (crc != 0 && Crc32.HashToUInt32(reply.Body) != crc)
        {
            Log.Error($"bundle {name}: it is damaged");
            return false;
        }
        if (isEncrypted)
        {
            Log.Info($"path:{name}");
            new cLightCoder(ClientSettings.BundleKey).DecryptEx(reply.Body);
        }
        try
        {
            Log.Info($"ab {Library.Load(reply.Body).Name}");
            return true;
        }
        catch (InvalidDataException error)
        {
            Log.Error(error, $"bundle {name}");
            return false;
        }
    }
}
