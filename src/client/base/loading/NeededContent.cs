using System.Collections;

namespace kvo.client;

/// <summary>
/// What the game can't go on without. Every other asset may be missing; when one of these can't be had, the player is
/// told, and it is tried again when he says so.
/// </summary>
public static class NeededContent
{
    /// <summary>
    /// Tells the player, and ends when he wants it to be tried again. Whoever starts the game sets it.
    /// </summary>
    public static Func<IEnumerator>? AskForRetry { get; set; }

    /// <summary>The bundle of a folder, if the content has one.</summary>
    public static IEnumerator LoadFolder(string folder)
    {
        var stock = BundleStock.Instance;
        var name = AssetPath.BundleOfFolder(folder)!;
        bool isEncrypted = AssetBundleLoadExecuter.IsEncrypted(folder);
        while (!IsThere())
        {
            yield return stock.LoadAssetBundle(name, isDependency: false, isPreload: false, isEncrypted, null);
            if (IsThere()) yield break;

            yield return AskForRetry?.Invoke();
            // What is missing may have made room for a newer version.
            stock.ClearFileList();
        }

        bool IsThere() => stock.Library.Find(name) != null || stock.FileList is { } list && list.Find(name) == null;
    }
}
