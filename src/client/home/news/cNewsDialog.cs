using kvo.markup;

namespace kvo.client.home;

/// <summary>A news entry with its pictures and links.</summary>
public sealed class cNewsDialog : WindowCreatePage
{
    [Template] TextLabel m_postedDateTimeText = null!;
    [Template] TextLabel m_titleText = null!;
    [Template] SceneObject? m_tagList = null;

    // The labels that are copied for plain lines and for links.
    [Template] TextLabel m_textSource = null!;
    [Template] TextLabel m_richTextSource = null!;
    [Template] SceneObject m_scrollContent = null!;

    public void Setup(INewsData item)
    {
        NewsHead.Show(item, m_postedDateTimeText, m_titleText, m_tagList);
        var parser = new GameObjectMarkupParser { SourceText = m_textSource, SourceRichText = m_richTextSource };
        foreach (var part in parser.Parse(item.Message)) part.SetParent(m_scrollContent);
    }
}
