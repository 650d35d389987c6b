/*
 * Opens the news page once its news have arrived. Open creates the window and runs Load under the
 * connecting cover. Load waits for the repository, then either destroys the page or logs the news,
 * calls the opening callback, fills the page and shows it.
 */
using System.Collections;

namespace kvo.client.home;

public sealed partial class HomeWindowPageNews
{
    /// <summary>Opens the news without banners, because these can't lead anywhere from the title.</summary>
    public static void OpenWithoutBanners() =>
        Open(new WebNewsDataRepository(ClientSettings.NewsAddress), banners: null, isShowErrorDialog: true);

    /// <param name="opening">Called with the page and its news before it opens.</param>
    public static void Open(INewsDataRepository source, IReadOnlyList<IBannerData>? banners, bool isShowErrorDialog,
        Action<HomeWindowPageNews, IReadOnlyList<INewsData>>? opening = null) =>
        WindowPageManager.Instance.CreateWindowAsync<HomeWindowPageNews>("UI/News/News_List.prefab",
            page => CanvasManager.Instance.StartRoutine(CanvasCoverManager.Instance.Cover(
                page.Load(source, banners, isShowErrorDialog, opening), CanvasCoverManager.Type.Connecting)),
            ignoreIfStateChanged: true, withLoadingCover: true);

    IEnumerator Load(INewsDataRepository source, IReadOnlyList<IBannerData>? banners, bool isShowErrorDialog,
        Action<HomeWindowPageNews, IReadOnlyList<INewsData>>? opening)
    {
        INewsData[]? news = null;
        // Both callbacks end the wait. Only a failure leaves news null; an empty list is a success
        // and opens the page.
        yield return Wait.ForEnd(end => source.UpdateAsync(loaded =>
        {
            news = [.. loaded.GetNewsDataList()];
            end();
        }, _ => end()));
        if (news == null)
        {
            Object.Destroy();
            if (isShowErrorDialog) WindowPopupPage.Tell(eMessage.COMMON_NULL_DATA);
            yield break;
        }
        NewsViewLog.SetLogNews(news);
        // This comes before Setup, so the caller can set onBannerClick before any banner exists.
        opening?.Invoke(this, news);
        Setup(news, banners);
        OpenAsDialog();
    }
}
