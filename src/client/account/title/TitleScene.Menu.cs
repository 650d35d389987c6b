using System.Collections;

namespace kvo.client.account;

/// <summary>The small buttons beside the title.</summary>
public sealed partial class TitleScene
{
    /// <summary>
    /// How long each message of the clearing can be read at least. The clearing itself is usually done before a window
    /// has appeared.
    /// </summary>
    const float SecondsToRead = 1f;

    void OpenCashClearPage() => WindowPopupPage.OpenIfNoExists(
        cMessageExpand.GetMessage(eMessage.CACHE_CLEAR),
        WindowPopupPage.Layout.Yes | WindowPopupPage.Layout.No, popup =>
        {
            popup.Object.Find("BGFilter")?.IsActive = false;
            // The clearing continues when the scene has ended.
            popup.OnDecideAction = () => CanvasManager.Instance.StartRoutine(ClearCache());
            popup.OpenAsDialog();
        });

    IEnumerator ClearCache()
    {
        WindowPopupPage? progress = null;
        var message = cMessageExpand.GetMessage(eMessage.CACHE_CLEAR_RUNNING);
        yield return WindowPopupPage.Open(message, WindowPopupPage.Layout.None, popup =>
        {
            popup.OpenAsDialog();
            progress = popup;
        });
        if (progress == null) yield break;

        // The page can't be closed and the game can't begin before everything is loaded again.
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.CanvasCover, true);
        try
        {
            yield return Wait.RealSeconds(SecondsToRead);
            yield return GeneralResourceLoader.Instance.CacheClear(null);
            yield return GeneralResourceLoader.Instance.Preload(cPreloadResourceList.PreloadResources);
            progress.UpdateText(cMessageExpand.GetText(eMessage.CACHE_CLEAR_LOADING));
            yield return Wait.RealSeconds(SecondsToRead);
            yield return TitleLoad.LoadInitData(null);
        }
        finally { CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.CanvasCover, false); }
        progress.Close();
    }

    void OpenCooperation()
    {
        // This machine may have another account afterwards.
        accountDeleter.Forget();
        WindowPageManager.Instance.OpenDialog<DataCooperationRequestPopup>(
            "UI/CooperationData/DataCooperationRequestPopup.prefab", static popup => popup.Setup());
    }

    void OpenAccountDeletionPopup() =>
        StartRoutine(
            accountDeleter.OpenAccountDeletionPopup(() => m_titlePageObject?.UpdateAccountDeleteButtonInteractable()));
}
