using System.Text.Json;

namespace kvo.client;

/// <summary>The list of all bundles of one content version, "ablist.json".</summary>
public sealed class cAssetBundleData
{
    public string baseVersion = "";
    public List<cAssetBundleInfo> data = [];

    /// <summary>
    /// Nothing is downloaded in advance: a bundle is loaded when an asset in it is needed for the first time.
    /// </summary>
    public List<cAssetBundleInfo> GetNeedDownloadBundleList() => [];

    public cAssetBundleInfo? Find(string path) => data.Find(info => info.path == path);

    /// <summary>Reads the list. A plain array of bundles is accepted as well; it has no version.</summary>
    /// <exception cref="JsonException">It is neither.</exception>
    public static cAssetBundleData Read(string json) =>
        JsonMapper.Read<cAssetBundleData>(json.TrimStart().StartsWith('[') ? $"{{\"data\":{json}}}" : json);
}

public sealed class cAssetBundleInfo
{
    public string path = "";
    public uint crc;
    public long size;

    /// <summary>32 hexadecimal digits: the bundle's version, and a part of its address.</summary>
    public string hash = "";

    /// <summary>All bundles that this one needs, directly or indirectly.</summary>
    public string[] dependencies = [];
}
