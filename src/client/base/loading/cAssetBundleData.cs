using System.Text.Json;

namespace kvo.client;

/// <summary>The list of all bundles of one content version, "ablist.json".</summary>
public sealed class cAssetBundleData
{
    public string baseVersion = "";
    public List<cAssetBundleInfo> data = [];

    /// <summary>Nothing is loaded ahead: each bundle comes when an asset in it is first asked for.</summary>
    public List<cAssetBundleInfo> GetNeedDownloadBundleList() => [];

    public cAssetBundleInfo? Find(string path) => data.Find(info => info.path == path);

    /// <summary>Reads the list; a bare array of bundles is one too, without a version.</summary>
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

    /// <summary>The bundles that this one needs, with those that they need in turn.</summary>
    public string[] dependencies = [];
}
