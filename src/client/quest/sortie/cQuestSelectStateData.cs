namespace kvo.client.quest;

/// <summary>Which quest the player wants to go into.</summary>
public sealed class cQuestSelectStateData
{
    /// <summary>Its id.</summary>
    public int selectQuestIndex = -1;

    /// <summary>Of the canvas below the page.</summary>
    public int canvasOrderInLayer;

    /// <summary>Tell its stories, though the player may know them.</summary>
    public bool playStory;
}
