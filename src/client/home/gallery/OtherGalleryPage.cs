namespace kvo.client.home;

/// <summary>The album: pictures under the headings of their days. A tap on one shows it large.</summary>
public sealed class OtherGalleryPage : WindowCreatePage
{
    [Template] SceneObject m_emptyText = null!;
    [Template] cPoolingScroll m_scroll = null!;

    /// <summary>The pictures of a day; copied for each day.</summary>
    [Template] GalleryScrollContent m_contentOrigin = null!;

    /// <param name="viewLog">Remembers that all pictures were shown.</param>
    public static void Open(GalleryImageViewLog viewLog, Action closing) =>
        WindowPageManager.Instance.OpenDialog<OtherGalleryPage>("UI/Menu/Menu_Gallery.prefab", page =>
        {
            page.AddStartCloseFunction(closing);
            page.Setup(viewLog);
        }, onlyOnce: true);

    public void OnClose() => Close();

    void Setup(GalleryImageViewLog viewLog)
    {
        if (viewLog.AddViewId(GalleryDataBase.Instance.GetIdList())) viewLog.Save();

        var days = GalleryDataBase.Instance.GetDateGroupedDataList();
        m_emptyText.IsActive = days.Count == 0;
        m_scroll.CopyCells(m_contentOrigin,
            static (GalleryScrollContent cell, GalleryScrollNode day) => cell.Setup(day, OnImageClick));
        m_scroll.Setup(days.Select(day => new GalleryScrollNode(day, m_contentOrigin.Place.Size)));
    }

    static void OnImageClick(cGalleryData picture)
    {
        var all = GalleryDataBase.Instance.GetVisibleDataList();
        WindowGalleryImagePopup.Open(all, all.ToList().IndexOf(picture));
    }
}
