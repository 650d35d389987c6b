namespace kvo.client.quest;

/// <summary>The tab of a chapter, with the share of its stars that the player has won.</summary>
public sealed class cQuestSectionToggleButton : cToggleButton
{
    [Template] TextLabel[] m_percentTexts = [];

    public void SetupChapter(cQuestChapterBaseData questChapterData, int percent)
    {
        SetText(questChapterData.title);
        foreach (var label in m_percentTexts) label.Text = $"{percent}%";
    }
}
