namespace kvo.client.home;

/// <summary>A row of the news.</summary>
public sealed class cNewsContent : Component
{
    [Template] TextLabel m_postedDateTimeText = null!;
    [Template] TextLabel m_titleText = null!;

    /// <summary>Holds a mark for each kind of news, named "Tag_" and the number of the kind.</summary>
    [Template] SceneObject? m_tagList = null;

    /// <summary>The mark of entries that are shown above newer ones.</summary>
    [Template] SceneObject m_pinned = null!;
    INewsData m_newsData = null!;
    Action<INewsData>? m_onClick;

    public void Setup(INewsData item, Action<INewsData> onClick)
    {
        m_newsData = item;
        m_onClick = onClick;
        NewsHead.Show(item, m_postedDateTimeText, m_titleText, m_tagList);
        m_pinned.IsActive = item.IsPinned;
    }

    public void OnClick() => m_onClick?.Invoke(m_newsData);
}
