/*
 * Fills the news page. Load calls Setup once, which gives the banners to the carousel and copies
 * one row per news entry from a template. A pressed banner closes the page and goes to
 * onBannerClick; a pressed row opens its entry in a dialog.
 */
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

    /// <param name="banners">Null where there are never any, so that their absence isn't mentioned.</param>
    void Setup(IReadOnlyList<INewsData> news, IReadOnlyList<IBannerData>? banners)
    {
        // Two banners become four and three become six, while one, or four and more, are added
        // once.
        if (banners is { Count: > 0 })
            BannerList.Show(m_carousel, m_bannerSource, banners, isDoubled: banners.Count is 2 or 3,
                banner =>
                {
                    Close();
                    onBannerClick?.Invoke(banner);
                });
        else
        {
            m_carousel.Object.IsActive = false;
            // An empty list shows the text, and null leaves it hidden.
            m_bannerEmptyText?.IsActive = banners != null;
        }
        var list = Object.Find("ScrollView/Viewport/Mask/Content")!;
        foreach (var item in news)
        {
            var row = noticeListContent.Object.Copy(list).Get<cNewsContent>()!;
            row.Object.IsActive = true;
            row.Setup(item, OpenNewsDialog);
        }
        // The template is hidden only after it has been copied, so it doesn't stand among the rows
        // as an entry without news.
        noticeListContent.Object.IsActive = false;
        if (news.Count > 0) return;

        list.IsActive = false;
        m_newsEmptyText?.IsActive = true;
    }
}
