namespace kvo.client.home;

/// <summary>One day in the album: its heading, and its pictures side by side.</summary>
public sealed class GalleryScrollContent : ScrollContentBase<GalleryScrollNode>
{
    const int PicturesInSight = 2;

    [Template] TextLabel m_headlineText = null!;
    [Template] ScrollView m_scroll = null!;

    /// <summary>Copied for each picture.</summary>
    [Template] GalleryImageScrollContent m_contentOrigin = null!;
    readonly List<GalleryImageScrollContent> m_pictures = [];
    GalleryScrollNode? m_node;

    public void Setup(GalleryScrollNode node, Action<cGalleryData> onImageClick)
    {
        m_node = node;
        m_headlineText.Text = node.Data.HeaderTitle;
        m_contentOrigin.Object.IsActive = false;
        var pictures = node.Data.DataList;
        while (m_pictures.Count < pictures.Count)
            m_pictures.Add(m_contentOrigin.Object.Copy(m_scroll.Content.Object).Get<GalleryImageScrollContent>()!);
        for (int i = 0; i < m_pictures.Count; i++)
        {
            m_pictures[i].Object.IsActive = i < pictures.Count;
            if (i < pictures.Count) m_pictures[i].Setup(pictures[i], onImageClick);
        }
        // If all pictures are visible, the view must not take the finger's movement away from the album.
        m_scroll.Enabled = pictures.Count > PicturesInSight;
        // The place is a share of the width, and the row still has that of the day that it showed before.
        GameHost.Running.Layout.RunBelow(m_scroll.Object);
        m_scroll.NormalizedPosition = node.NormalizedScrollPos;
    }

    public void OnScroll(Vector2 position) => m_node?.NormalizedScrollPos = position;
}
