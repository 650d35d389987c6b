namespace kvo.client;

/// <summary>The versions of the running program and the address of its content.</summary>
public static class cConstData
{
    static readonly string[] DataSizeUnits = ["B", "KB", "MB", "GB"];

    public static string NetVer { get; set; } = "";

    /// <summary>The version of the content: at first the built-in one, later the one that the server names.</summary>
    public static string AbVer { get; set; } = "";

    public static string GetAbVersion() => AbVer;
    public static string GetPlatformName() => "android" + "_" + "str";

    /// <summary>The asset host, with "/" at its end.</summary>
    public static string GetABPath() => ClientSettings.AssetHost;
    public static string GetFLPath() => VersionFolder(AbVer);

    public static string VersionFolder(string version) =>
        $"{GetABPath()}assetbundles/ver_{version}/{GetPlatformName()}/";

    /// <param name="scale">The unit of <paramref name="size"/>: 0 for bytes, 1 for kilobytes and so on.</param>
    public static string ToHumanReadableSize(double size, int scale = 0, double standard = 1024)
    {
        while (scale < DataSizeUnits.Length - 1 && size > standard)
        {
            size /= standard;
            scale++;
        }
        return $"{size:F2} {DataSizeUnits[scale]}";
    }
}
