namespace kvo.client;

/// <summary>
/// Finds the bundle of an asset: its top folder and the folder that holds it form the bundle's name, whatever lies
/// between. "UI/Common/Popups/Ok.prefab" lies in the bundle "UI/Popups".
/// </summary>
public readonly record struct AssetPath(string Bundle, string File)
{
    const string Extension = ".bytes";

    /// <summary>Null for paths that have fewer than three parts or name no file: they have no bundle.</summary>
    public static AssetPath? Split(string path)
    {
        var parts = path.Split('/');
        return parts.Length < 3 || parts[^1].Length == 0
            ? null : new AssetPath(BundleName($"{parts[0]}/{parts[^2]}"), parts[^1]);
    }

    /// <summary>The bundle of a whole folder.</summary>
    public static string? BundleOfFolder(string folder)
    {
        var parts = folder.Split('/');
        return parts.Length < 2 ? null : BundleName($"{parts[0]}/{parts[^1]}");
    }

    static string BundleName(string folder) => cDataUtl.GetAssetBundleName(folder.ToLowerInvariant()) + Extension;
}
