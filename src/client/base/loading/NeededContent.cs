using System.Collections;

namespace kvo.client.resources;

/// <summary>
/// What the game can't go on without. Every other asset may be missing; when one of these can't be had, the player is told,
/// and it is tried again when he says so.
/// </summary>
public static class NeededContent
{
    /// <summary>The bundle of a folder, if the content has one.</summary>
    public static IEnumerator LoadFolder(string folder)
    {
        var stock = BundleStock.Instance;
        var name = AssetPath.BundleOfFolder(folder)!;
        bool isEncrypted = AssetBundleLoadExecuter.IsEncrypted(folder);
        while (!IsThere())
        {
            yield return stock.LoadAssetBundle(name, isDependency: false, isPreload: false, isEncrypted, null);
            if (!IsThere()) yield return AskForRetry();
        }

        bool IsThere() => stock.Library.Find(name) != null || stock.FileList is { } list && list.Find(name) == null;
    }

    static IEnumerator AskForRetry()
    {
        bool isWaiting = true;
        yield return WindowConnectionErrorPopupPage.Open(cMessageExpand.GetMessage(eMessage.NETWORK_ERROR_UNKNOWN), WindowConnectionErrorPopupPage.Layout.Retry, popup =>
        {
            popup.OnRetry = () => isWaiting = false;
            popup.SetOrderInLayer(CanvasCoverManager.OrderAbove);
            popup.SetBackAction(static () => true);
            popup.OpenAsDialog();
        });
        while (isWaiting) yield return null;

        // What is missing may have made room for a newer version.
        yield return ServerAccessManager.Instance.GetAssetBundleVersion(static reply => cConstData.AbVer = reply.ab_version, ignoreError: true);
        BundleStock.Instance.ClearFileList();
    }
}
