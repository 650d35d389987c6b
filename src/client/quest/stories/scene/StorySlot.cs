namespace kvo.client.quest;

/// <summary>A place that the reader keeps. Names of class and fields stand in the save files.</summary>
public sealed class StorySlot
{
    StorySave m_place = new();
    string m_text = "";

    public StorySlot() { }

    /// <param name="text">How the reader knows the place again.</param>
    public StorySlot(StorySave place, string text) => (m_place, m_text) = (place, text);

    public StorySave Place => m_place;
    public string Text => m_text;
}
