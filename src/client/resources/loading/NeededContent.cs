using System.Collections;

namespace kvo.client.resources;

/// <summary>
/// What the game can't go on without. Every other asset may be missing; when one of these can't be had, the player is told,
/// and it is tried again when he says so.
/// </summary>
public static class NeededContent
{
    /// <summary>Above the covers.</summary>
    const int DialogOrder = 2921;

    /// <summary>The list of all bundles: without it none is found.</summary>
    public static IEnumerator LoadList() => Load(static () => BundleStock.Instance.FileList != null, BundleStock.Instance.LoadFileList);

    /// <summary>The master data of a folder, if the content has any.</summary>
    public static IEnumerator LoadMasterData(string folder)
    {
        var name = AssetPath.BundleOfFolder(folder)!;
        return Load(
            () => BundleStock.Instance.Library.Find(name) != null || BundleStock.Instance.FileList is { } list && list.Find(name) == null,
            () => BundleStock.Instance.LoadAssetBundle(name, isDependency: false, isPreload: false, isEncrypted: true, null));
    }

    static IEnumerator Load(Func<bool> isThere, Func<IEnumerator> load)
    {
        while (!isThere())
        {
            yield return load();
            if (!isThere()) yield return AskForRetry();
        }
    }

    static IEnumerator AskForRetry()
    {
        bool isWaiting = true;
        yield return WindowConnectionErrorPopupPage.Open(cMessageExpand.GetMessage(eMessage.NETWORK_ERROR_UNKNOWN), WindowConnectionErrorPopupPage.Layout.Retry, popup =>
        {
            popup.OnRetry = () => isWaiting = false;
            popup.SetOrderInLayer(DialogOrder);
            popup.SetBackAction(static () => true);
            popup.OpenAsDialog();
        });
        while (isWaiting) yield return null;
    }
}
