namespace kvo.client.quest;

/// <summary>
/// A kept place in a story. Save files contain the names of this class and its fields, so they can't be renamed.
/// </summary>
public sealed class StorySlot
{
    StorySave m_place = new();
    string m_text = "";
    string m_title = "";
    string m_time = "";
    string m_picture = "";

    public StorySave Place
    {
        get => m_place;
        init => m_place = value;
    }

    /// <summary>The title of the scene.</summary>
    public string Title
    {
        get => m_title;
        init => m_title = value;
    }

    /// <summary>The last line that was said.</summary>
    public string Text
    {
        get => m_text;
        init => m_text = value;
    }

    /// <summary>When the place was kept.</summary>
    public string Time
    {
        get => m_time;
        init => m_time = value;
    }

    /// <summary>The picture of the screen, in the form of <see cref="StoryPicture"/>.</summary>
    public string Picture
    {
        get => m_picture;
        init => m_picture = value;
    }
}
