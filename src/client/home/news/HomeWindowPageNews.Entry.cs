namespace kvo.client.home;

public sealed partial class HomeWindowPageNews
{
    /// <summary>Opens the news without banners, because these can't lead anywhere from the title.</summary>
    public static void OpenWithoutBanners() => Load(new WebNewsDataRepository(ClientSettings.NewsAddress),
        static (page, news) =>
        {
            NewsViewLog.SetLogNews(news);
            // There are never any banners here, so their absence isn't mentioned.
            page.m_bannerEmptyText = null;
            page.Open(news, banners: []);
        }, isShowErrorDialog: true);

    /// <param name="loaded">Called with the page and its news, to open it or drop it.</param>
    public static void Load(INewsDataRepository source, Action<HomeWindowPageNews, IReadOnlyList<INewsData>> loaded,
        bool isShowErrorDialog) =>
        WindowPageManager.Instance.CreateWindowAsync<HomeWindowPageNews>("UI/News/News_List.prefab", page =>
        {
            CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Connecting, true);
            source.UpdateAsync(news => loaded(page, [.. news.GetNewsDataList()]), _ =>
            {
                page.GiveUp();
                if (isShowErrorDialog) WindowPopupPage.Tell(eMessage.COMMON_NULL_DATA);
            });
        }, ignoreIfStateChanged: true, withLoadingCover: true);

    public void Open(IReadOnlyList<INewsData> news, IReadOnlyList<IBannerData> banners)
    {
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Connecting, false);
        ShowBanners(banners);
        ShowNews(news);
        OpenAsDialog();
    }

    public void GiveUp()
    {
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Connecting, false);
        Object.Destroy();
    }
}
