namespace kvo.client.home;

public sealed partial class HomeWindowPageNews
{
    /// <summary>Opens the news alone: from the title no banner leads anywhere yet.</summary>
    public static void OpenWithoutBanners() => Load(new WebNewsDataRepository(ClientSettings.NewsAddress),
        static (page, news) =>
        {
            // Nobody misses them there.
            page.m_bannerEmptyText = null;
            page.Open(news, banners: []);
        }, isShowErrorDialog: true);

    /// <param name="loaded">Gets the page with what it shall tell, and opens it or gives up.</param>
    public static void Load(INewsDataRepository source, Action<HomeWindowPageNews, IReadOnlyList<INewsData>> loaded,
        bool isShowErrorDialog) =>
        WindowPageManager.Instance.CreateWindowAsync<HomeWindowPageNews>("UI/News/News_List.prefab", page =>
        {
            CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Connecting, true);
            source.UpdateAsync(news => loaded(page, [.. news.GetNewsDataList()]), _ =>
            {
                page.GiveUp();
                if (isShowErrorDialog)
                    WindowPopupPage.Open(cMessageExpand.GetMessage(eMessage.COMMON_NULL_DATA),
                        WindowPopupPage.Layout.Ok, static popup => popup.OpenAsDialog());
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
