using System.Collections;

namespace kvo.client;

/// <summary>
/// Content without which the game can't go on. When an asset of it can't be loaded, the player is told and can try
/// again. Every other asset may be missing.
/// </summary>
public static class NeededContent
{
    /// <summary>Tells the player, and ends with the wish to try again. Set by whoever starts the game.</summary>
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
            // It may be missing because there is a newer version of the content.
            stock.ClearFileList();
        }

        bool IsThere() => stock.Library.Find(name) != null || stock.FileList is { } list && list.Find(name) == null;
    }
}
