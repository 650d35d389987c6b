namespace kvo.client.home;

/// <summary>The news, and banners that lead to what is new.</summary>
public sealed partial class HomeWindowPageNews : WindowCreatePage
{
    [Template] Carousel m_carousel = null!;
    [Template] SceneObject m_bannerSource = null!;
    [Template] cNewsContent noticeListContent = null!;
    [Template] SceneObject? m_newsEmptyText = null;
    [Template] SceneObject? m_bannerEmptyText = null;

    public Action<IBannerData>? onBannerClick { get; set; }

    public static void OpenNewsDialog(INewsData item) =>
        WindowPageManager.Instance.OpenDialog<cNewsDialog>("UI/News/News_Dialog.prefab", dialog => dialog.Setup(item));

    void ShowBanners(IReadOnlyList<IBannerData> banners)
    {
        if (banners.Count > 0)
        {
            BannerList.Show(m_carousel, m_bannerSource, banners, isDoubled: banners.Count is 2 or 3,
                banner => onBannerClick?.Invoke(banner));
            return;
        }
        m_carousel.Object.IsActive = false;
        m_bannerEmptyText?.IsActive = true;
    }

    void ShowNews(IReadOnlyList<INewsData> news)
    {
        var list = Object.Find("ScrollView/Viewport/Mask/Content")!;
        foreach (var item in news)
        {
            var row = noticeListContent.Object.Copy(list).Get<cNewsContent>()!;
            row.Object.IsActive = true;
            row.Setup(item, OpenNewsDialog);
        }
        noticeListContent.Object.IsActive = false;
        if (news.Count > 0) return;

        list.IsActive = false;
        m_newsEmptyText?.IsActive = true;
    }
}
