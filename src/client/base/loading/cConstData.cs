using System.Globalization;

namespace kvo.client;

/// <summary>Versions of the running program and where its content lies.</summary>
public static class cConstData
{
    static readonly string[] DataSizeUnits = ["B", "KB", "MB", "GB"];

    public static string NetVer { get; set; } = "";

    /// <summary>The version of the content: the built-in one at first, then the server's.</summary>
    public static string AbVer { get; set; } = "";

    public static string GetAbVersion() => AbVer;
    public static string GetPlatformName() => "android" + "_" + "str";

    /// <summary>The asset host, with "/" at its end.</summary>
    public static string GetABPath() => ClientSettings.AssetHost;
    public static string GetFLPath() => VersionFolder(AbVer);

    public static string VersionFolder(string version) =>
        $"{GetABPath()}assetbundles/ver_{version}/{GetPlatformName()}/";

    /// <param name="scale">The unit in which <paramref name="size"/> is given: 0 for bytes.</param>
    public static string ToHumanReadableSize(double size, int scale = 0, double standard = 1024)
    {
        while (scale < DataSizeUnits.Length - 1 && size > standard)
        {
            size /= standard;
            scale++;
        }
        return string.Create(CultureInfo.InvariantCulture, $"{size:F2} {DataSizeUnits[scale]}");
    }
}
